/*
 * Loads the store's entries from SQLite, writes later changes in batches and keeps a second file
 * to restore from. Open loads or mends the store and gives out its values. After that Store queues
 * batches with Add and calls WriteWaiting, at times on another thread, and Dispose makes a last
 * copy and closes. Batches can be queued while a write is running, but writing, copying and
 * closing take turns under gate. While database is null, nothing is saved.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using SQLitePCL;

namespace Tovel.Engine;

/// <summary>The store on disk: one SQLite file, and a whole copy of it to fall back on. Safe on any thread.</summary>
sealed class StoreFile(string folder, Action<string> tell) : IDisposable
{
    const string CannotSave = "Your progress can't be saved on this device right now.";
    static readonly TimeSpan CopyEvery = TimeSpan.FromMinutes(2);

    readonly string path = Path.Combine(folder, "store.db");
    readonly string copyPath = Path.Combine(folder, "store.copy.db");
    readonly ConcurrentQueue<StoreBatch> waiting = new();
    readonly System.Threading.Lock gate = new();
    Database? database;
    Stopwatch? sinceCopy;
    bool copyIsOld, failing;

    public static StoreFile Open(string folder, Action<string> tell, out Dictionary<string, object> values)
    {
        var file = new StoreFile(folder, tell);
        try
        {
            values = file.LoadOrMend();
        }
        catch (Exception e) when (e is IOException and not StoreInUseException or UnauthorizedAccessException)
        {
            // The game goes on with an empty store, and as database stays null, Add drops what it
            // is given. StoreInUseException goes through to the caller instead.
            Log.Warning($"The store in {folder} can't be opened: {e.Message}");
            tell(CannotSave);
            values = [];
        }
        return file;
    }

    public void Add(StoreBatch batch)
    {
        if (database is not null) waiting.Enqueue(batch);
    }

    /// <summary>Batches that can't be written keep waiting, and are tried again with the next.</summary>
    public void WriteWaiting()
    {
        lock (gate)
        {
            try
            {
                // A batch leaves the queue after its commit. If A is written and B fails, B stays
                // in front of later batches, so the order of changes holds.
                while (database is not null && waiting.TryPeek(out var batch))
                {
                    Write(database, batch);
                    waiting.TryDequeue(out _);
                    copyIsOld = true;
                    failing = false;
                }
            }
            catch (IOException e)
            {
                // The player is told once per run of failures; a batch that is written ends the
                // run.
                if (!failing) tell(CannotSave);
                failing = true;
                Log.Warning($"The store can't be written: {e.Message}");
            }
            if (sinceCopy is null || sinceCopy.Elapsed > CopyEvery) Copy();
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            Copy();
            database?.Dispose();
            database = null;
        }
    }

    Dictionary<string, object> LoadOrMend()
    {
        PrivateFiles.MakeFolder(folder);
        // When there is a copy, the table isn't created. A missing store.db then fails at the
        // SELECT, counts as damaged and is restored from the copy, rather than starting empty.
        if (Load(mayBeNew: !File.Exists(copyPath)) is { } values) return values;

        SetAside(path);
        if (File.Exists(copyPath))
        {
            // The file gets its real name once it is complete. After a kill before that, store.db
            // is missing and the next start restores it again.
            File.Copy(copyPath, path + ".part", overwrite: true);
            File.Move(path + ".part", path);
            if (Load(mayBeNew: false) is { } copied)
            {
                tell("Your saved game was damaged, so its last whole copy was loaded.");
                return copied;
            }
            File.Delete(path);
            SetAside(copyPath);
        }
        tell("Your saved game was damaged and could not be loaded.");
        return Load(mayBeNew: true) ?? throw new IOException("A new store can't be made.");
    }

    /// <summary>Null if the file is damaged.</summary>
    Dictionary<string, object>? Load(bool mayBeNew)
    {
        PrivateFiles.Touch(path);
        var opened = new Database(path);
        try
        {
            // BEGIN EXCLUSIVE takes the lock at once, and the exclusive locking mode holds it
            // after COMMIT until the connection closes, so a second program is refused.
            opened.Run("PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; BEGIN EXCLUSIVE; COMMIT");
            // The value column has no type, so SQLite keeps what was bound: 3f stays a real and
            // comes back as float, not int.
            if (mayBeNew) opened.Run("CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value)");
            using (var check = opened.Prepare("PRAGMA quick_check(1)"))
            {
                if (!opened.Step(check) || raw.sqlite3_column_text(check, 0).utf8_to_string() != "ok") return null;
            }
            var values = new Dictionary<string, object>();
            using var rows = opened.Prepare("SELECT key, value FROM entries");
            while (opened.Step(rows))
            {
                values[Database.Text(rows, 0)] = raw.sqlite3_column_type(rows, 1) switch
                {
                    raw.SQLITE_INTEGER => raw.sqlite3_column_int(rows, 1),
                    raw.SQLITE_FLOAT => (float)raw.sqlite3_column_double(rows, 1),
                    raw.SQLITE_NULL => float.NaN,   // SQLite keeps "not a number" as null
                    _ => Database.Text(rows, 1),
                };
            }
            // The connection is adopted after the last row is read; on other ways out, finally
            // closes it.
            database = opened;
            return values;
        }
        catch (DatabaseException e) when (e.Code is raw.SQLITE_BUSY or raw.SQLITE_LOCKED)
        {
            throw new StoreInUseException(folder);
        }
        catch (DatabaseException e) when (e.Code is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR)
        {
            // Other codes, such as an I/O error, pass through, so that a file which merely can't
            // be read now isn't set aside as damaged.
            Log.Warning($"The store is damaged: {e.Message}");
            return null;
        }
        finally
        {
            if (database != opened) opened.Dispose();
        }
    }

    static void SetAside(string file)
    {
        int number = 1;
        while (File.Exists($"{file}.damaged-{number}")) number++;
        // The write-ahead log goes first and gets the same number. If it stayed behind after a
        // kill, it would lie beside the next store.db.
        if (File.Exists(file + "-wal")) File.Move(file + "-wal", $"{file}.damaged-{number}-wal", overwrite: true);
        File.Move(file, $"{file}.damaged-{number}");
    }

    static void Write(Database database, StoreBatch batch)
    {
        try
        {
            // The old entries go before the values are put, because a batch with DeletesAll holds
            // what was set after the deletion.
            database.Run(batch.DeletesAll ? "BEGIN; DELETE FROM entries" : "BEGIN");
            using var put = database.Prepare("INSERT OR REPLACE INTO entries VALUES (?, ?)");
            using var delete = database.Prepare("DELETE FROM entries WHERE key = ?");
            foreach (var (key, value) in batch.Values)
            {
                var statement = value is null ? delete : put;
                raw.sqlite3_bind_text(statement, 1, key);
                if (value is int whole) raw.sqlite3_bind_int(statement, 2, whole);
                else if (value is float real) raw.sqlite3_bind_double(statement, 2, real);
                else if (value is string text) raw.sqlite3_bind_text(statement, 2, text);
                database.Step(statement);
                raw.sqlite3_reset(statement);
            }
            database.Run("COMMIT");
        }
        finally
        {
            // A failed batch is undone, so that the next try can BEGIN again. This also runs after
            // a COMMIT, so RollBack has to bear that no transaction is open.
            database.RollBack();
        }
    }

    void Copy()
    {
        if (database is null || !copyIsOld) return;
        // The time starts before the attempt, so that failing copies are spaced out too. The
        // caller holds gate.
        sinceCopy = Stopwatch.StartNew();
        string part = copyPath + ".part";
        try
        {
            // VACUUM INTO refuses a target with content, so leftovers are removed first. It
            // accepts the empty file from Touch, which is made with the owner's rights alone.
            File.Delete(part);
            File.Delete(part + "-journal");
            PrivateFiles.Touch(part);
            using (var vacuum = database.Prepare("VACUUM INTO ?"))
            {
                raw.sqlite3_bind_text(vacuum, 1, part);
                database.Step(vacuum);
            }
            // The previous copy stays in place until the new one is whole; after a failure
            // copyIsOld stays true, so a later call tries again.
            File.Move(part, copyPath, overwrite: true);
            copyIsOld = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The store can't be copied: {e.Message}");
        }
    }
}
