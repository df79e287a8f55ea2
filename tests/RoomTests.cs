/*
 * Checks the layering of the game's source folders from the built assembly and its symbols,
 * without parsing any source. Uses walks over each type and method and yields pairs of files, user
 * and used; FileOf finds the file of a type or member through the symbols. The first folder of a
 * file is its room, and Floors reads the order of the rooms from the README table. The test
 * compares the two ends of each use, sets aside the files named in LookUp, and also fails when a
 * name there is no longer needed.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tovel.Tests;

/// <summary>Reads the built game: a room of <c>src/Game</c> may use those that the README lists below it, and none above or beside it.</summary>
public class RoomTests
{
    /// <summary>
    /// Inherited members are left out, so that a use counts against the type that declares it and
    /// not against each type derived from it.
    /// </summary>
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    // The types that look up, each with its reason.
    private static readonly Dictionary<string, string> LookUp = new()
    {
        ["AppEngine"] = "is the hub: every module has its name there",
        ["SROptions"] = "has a line for each thing that a developer may change",
        ["Shortcuts"] = "names for every file what nearly every feature reaches for",
        ["SystemManager"] = "gives the events' systems their short names",
        ["FireBaseSDK"] = "answers for the remote values of every feature, under each one's own type",
        ["ConfigMgr"] = "its answers depend on the player's group and source",
        ["DataManager"] = "holds the local data of every feature by name",
        ["ProcessData"] = "remembers what is being played, down to the word",
        ["SyncDataAccesser"] = "a player of crosswords has the usual levels while those are closed",
        ["IapData"] = "the starter pack depends on the shop's test group",
        ["InventoryData"] = "each grant fills the row that reports it",
        ["TileMgr"] = "reports each skin of the tiles that is put on",
        ["InventoryInfoBuilder"] = "knows the warehouse's name for each source",
        ["BQReport"] = "its rows tell the state of the whole game",
        ["WarehouseRow"] = "its rows tell the state of the whole game",
        ["BQItemConsum"] = "takes a board, to tell how far the player was",
        ["AOEReport"] = "counts videos by the place that showed them",
        ["BaseHomeUI"] = "every part of the home screen knows its root",
        ["BaseEntranceCtrl"] = "every part of the home screen knows its root",
        ["BattlePass"] = "every part of the home screen knows its root",
        ["FlyRewardView"] = "flies to the board's squares, hints and pet, which it takes by type",
        ["CommSingleRewardData"] = "a frame of the pass that is owned already is not granted again",
        ["CommonSingleRewardDialog"] = "a title is shown as the profile shows it, and flies there",
        ["PassLevelActivitySystem"] = "is closed to players who came for the quizzes",
        ["PurchaserManager"] = "hands each purchase to the feature that it belongs to",
        ["GamePlay"] = "adds the skin's squares to what the start loads",
        ["ClassicWinOptDialog"] = "a win of the main line opens logic puzzles, and offers them",
        ["ClassicWinDialog"] = "a finished card brings a ticket for the quiz night",
    };

    private static readonly Assembly Built = typeof(AppEngine).Assembly;
    /// <summary>
    /// Needs a portable pdb beside the assembly; without it no file can be found for any type and
    /// the class fails to load.
    /// </summary>
    private static readonly MetadataReader Symbols =
        MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(Built.Location, "pdb"))).GetMetadataReader();
    /// <summary>
    /// Filled by Home. A null is kept as well, so that a type without a file is not searched for
    /// again.
    /// </summary>
    private static readonly Dictionary<Type, string?> Homes = [];
    /// <summary>
    /// Opcode values are signed shorts, and those of two bytes start with 0xFE and are negative.
    /// The cast to ushort turns them into keys such as 0xFE01, which is how Named looks them up.
    /// </summary>
    private static readonly Dictionary<int, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => (int)(ushort)code.Value);

    [Fact]
    public void No_room_uses_one_above_or_beside_it()
    {
        // Floor 0 is the top row of the table, and numbers grow downwards.
        var floors = Floors();
        int FloorOf(string file) => floors.TryGetValue(RoomOf(file), out var floor)
            ? floor : throw new KeyNotFoundException($"README.md does not list the room src/Game/{RoomOf(file)}.");

        // A use is fine inside one room or towards a larger number. A file on floor 2 may use
        // floor 3, but neither floor 1 nor another room on floor 2.
        var up = Uses().Where(use => RoomOf(use.User) != RoomOf(use.Used) && FloorOf(use.User) >= FloorOf(use.Used)).ToList();
        // The exceptions go by file name up to the first dot, so Shop/IapData.Extra.cs would count
        // as IapData. One line is made for each pair of files, with the names used between them.
        var wrong = up.Where(use => !LookUp.ContainsKey(NameOf(use.User)))
            .GroupBy(use => $"{use.User} uses {use.Used}", use => use.What)
            .Select(uses => $"{uses.Key}: {string.Join(", ", uses.Distinct())}").Order(StringComparer.Ordinal).ToList();
        Assert.True(wrong.Count == 0, "These look up:\n" + string.Join('\n', wrong));
        Assert.Empty(LookUp.Keys.Except(up.Select(use => NameOf(use.User))));      // those that do no longer leave the list
    }

    /// <summary>
    /// The path of this source file is filled in by the compiler, so the source tree must be where
    /// it was built. The header and the line under it are skipped, and the rooms stand in backticks
    /// in the first column. Rooms in one row share a floor; a room listed twice makes ToDictionary
    /// throw.
    /// </summary>
    private static Dictionary<string, int> Floors([CallerFilePath] string here = "") =>
        File.ReadLines(Path.Combine(Path.GetDirectoryName(here)!, "../README.md"))
            .SkipWhile(line => !line.StartsWith("| in `src/Game/`")).Skip(2).TakeWhile(line => line.StartsWith('|'))
            .SelectMany((line, floor) => Regex.Matches(line.Split('|')[1], "`(.+?)`").Select(room => (Room: room.Groups[1].Value, floor)))
            .ToDictionary(row => row.Room, row => row.floor);

    /// <summary>
    /// A file directly in src/Game has no folder, so its own name is taken as the room.
    /// </summary>
    private static string RoomOf(string file) => file.Split('/')[0];

    private static string NameOf(string file) => Path.GetFileName(file).Split('.')[0];

    /// <summary>
    /// The same use may come out many times; the test removes repeats. Fields, interfaces and the
    /// base type count for the file of the type, while signatures and bodies count for the file of
    /// the method, which differs where a type is spread over several files.
    /// </summary>
    private static IEnumerable<(string User, string Used, string What)> Uses()
    {
        foreach (var type in Built.GetTypes())
        {
            var own = FileOf(type);
            var seen = type.GetFields(Own).Select(field => field.FieldType).Concat(type.GetInterfaces()).Append(type.BaseType)
                .SelectMany(Parts).Select(part => (own, (MemberInfo)part));
            foreach (var method in MethodsOf(type))
            {
                var file = FileOf(method);
                seen = seen.Concat(method.GetParameters().Select(parameter => parameter.ParameterType)
                    .Append((method as MethodInfo)?.ReturnType).SelectMany(Parts).Concat(Named(method)).Select(member => (file, member)));
            }
            foreach (var (user, member) in seen)
            {
                // Drops uses by code outside src/Game and uses of anything outside the built game,
                // such as the platform's types.
                if (user != null && FileOf(member) is { } used)
                    yield return (user, used, member.Name);
            }
        }
    }

    // The types, fields and methods that a body names, with the type arguments that it gives them.
    private static IEnumerable<MemberInfo> Named(MethodBase method)
    {
        // Abstract and external methods have no body and name nothing here.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // A token inside generic code can refer to the type parameters around it, and
        // ResolveMember needs these to resolve it.
        var types = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        var arguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < code.Length;)
        {
            // The byte 0xFE announces an opcode of two bytes; any other byte is an opcode by
            // itself.
            var step = Codes[code[at] == 0xFE ? 0xFE00 | code[at + 1] : code[at]];
            at += step.Size;
            if (step.OperandType is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineType or OperandType.InlineTok)
            {
                var member = method.Module.ResolveMember(BitConverter.ToInt32(code, at), types, arguments)!;
                yield return member;
                // The declaring type is taken apart too. A call to Add on a List<Foo> is a
                // platform method, but it still counts as a use of Foo.
                foreach (var part in Parts(member as Type ?? member.DeclaringType))
                    yield return part;
                if (member is MethodInfo { IsGenericMethod: true } generic)
                {
                    foreach (var part in generic.GetGenericArguments().SelectMany(Parts))
                        yield return part;
                }
            }
            // The step must match the operand's length exactly, or the next operand byte would be
            // read as an opcode. A switch holds a count and that many targets, so three targets
            // take 4 + 4 × 3 = 16 bytes.
            at += step.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    /// <summary>
    /// Takes off arrays, references and pointers and opens up type arguments: Dictionary&lt;string,
    /// Foo[]&gt; gives string, Foo and the dictionary itself. A null, as for the base of an
    /// interface or the return of a constructor, gives nothing.
    /// </summary>
    private static IEnumerable<Type> Parts(Type? type) =>
        type == null ? [] : type.HasElementType ? Parts(type.GetElementType()) : type.IsGenericType ? type.GetGenericArguments().SelectMany(Parts).Append(type) : [type];

    /// <summary>
    /// The order of the cases matters: null comes first because the rest read the member, and
    /// foreign assemblies go before any lookup in the symbols. Methods of array types have no row
    /// there, so they fall through to the element type, and fields and methods without lines take
    /// the file of their type.
    /// </summary>
    private static string? FileOf(MemberInfo? member) => member switch
    {
        null => null,
        _ when member.Module.Assembly != Built => null,
        Type type when type.HasElementType => FileOf(type.GetElementType()),
        Type { IsGenericParameter: true } => null,
        Type type => Home(type.IsGenericType ? type.GetGenericTypeDefinition() : type),
        MethodBase method when !member.DeclaringType!.IsArray && LinesOf(method) is { } file => file,
        _ => FileOf(member.DeclaringType),
    };

    // A type without code is noted by itself; one in several files belongs to that with its name.
    private static string? Home(Type type)
    {
        if (Homes.TryGetValue(type, out var known))
            return known;
        // Each matching note holds a document's row number as a compressed integer, of which the
        // first is read.
        var noted = Symbols.GetCustomDebugInformation(MetadataTokens.TypeDefinitionHandle(Row(type))).Select(Symbols.GetCustomDebugInformation)
            .Where(info => Symbols.GetGuid(info.Kind) == new Guid("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3"))
            .Select(info => Short(MetadataTokens.DocumentHandle(Symbols.GetBlobReader(info.Value).ReadCompressedInteger())));
        var found = noted.Concat(MethodsOf(type).Select(LinesOf)).OfType<string>().ToList();
        // The part of the name from the backtick on is cut, so Pool`1 looks for Pool.cs. If no
        // file has that name the first one found is taken, and a nested type without any falls
        // back to the type around it.
        return Homes[type] = found.Find(file => file.EndsWith($"/{type.Name.Split('`')[0]}.cs")) ?? found.FirstOrDefault() ?? FileOf(type.DeclaringType);
    }

    /// <summary>
    /// GetMethods leaves constructors out. They are added because field initializers, static ones
    /// too, run inside them.
    /// </summary>
    private static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own));

    /// <summary>
    /// The document is nil for a method without recorded lines; FileOf then asks the type instead.
    /// </summary>
    private static string? LinesOf(MethodBase method) =>
        Symbols.GetMethodDebugInformation(MetadataTokens.MethodDebugInformationHandle(Row(method))).Document is { IsNil: false } document
            ? Short(document) : null;

    /// <summary>
    /// The top byte of a token names its table and the lower three bytes the row, so 0x06000012
    /// gives 18. The symbols number their rows for methods the same way.
    /// </summary>
    private static int Row(MemberInfo member) => member.MetadataToken & 0xFFFFFF;

    /// <summary>
    /// Gives the path below src/Game with forward slashes, as in Shop/Cart.cs, or null for a file
    /// elsewhere. The last match is used, so a parent folder with the same names does no harm.
    /// </summary>
    private static string? Short(DocumentHandle document)
    {
        var path = Symbols.GetString(Symbols.GetDocument(document).Name).Replace('\\', '/');
        var at = path.LastIndexOf("/src/Game/", StringComparison.Ordinal);
        return at < 0 ? null : path[(at + "/src/Game/".Length)..];
    }
}
