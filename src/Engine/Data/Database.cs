using System.Text;
using SQLitePCL;

namespace Tovel.Engine;

/// <summary>An open SQLite file whose failures are exceptions.</summary>
sealed class Database : IDisposable
{
    readonly sqlite3 handle;

    static Database() => Batteries_V2.Init();

    public Database(string path) => Check(raw.sqlite3_open(path, out handle));

    public static string Text(sqlite3_stmt row, int column) => Encoding.UTF8.GetString(raw.sqlite3_column_blob(row, column));

    public void Run(string sql) => Check(raw.sqlite3_exec(handle, sql));

    public sqlite3_stmt Prepare(string sql)
    {
        Check(raw.sqlite3_prepare_v2(handle, sql, out var statement));
        return statement;
    }

    /// <summary>True while there is a row.</summary>
    public bool Step(sqlite3_stmt statement) => Check(raw.sqlite3_step(statement)) == raw.SQLITE_ROW;

    /// <summary>Gives up the open transaction, if there is one.</summary>
    public void RollBack()
    {
        if (raw.sqlite3_get_autocommit(handle) == 0) raw.sqlite3_exec(handle, "ROLLBACK");
    }

    public void Dispose() => handle.Dispose();

    int Check(int code) => code is raw.SQLITE_OK or raw.SQLITE_ROW or raw.SQLITE_DONE
        ? code
        : throw new DatabaseException(code, raw.sqlite3_errmsg(handle).utf8_to_string());
}

/// <summary>A failure of SQLite, with its result code.</summary>
sealed class DatabaseException(int code, string message) : IOException(message)
{
    public int Code => code;
}
