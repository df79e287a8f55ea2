/*
 * Pins down the JSON that Json writes and the loose input it accepts. The nested types supply the
 * awkward cases: inherited fields, read-only members, renamed and ignored ones, and a struct used
 * as a map key. Tests compare exact text when writing and member values when reading, and look in
 * the error message for the place where reading failed.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Tovel.Tests;

public class JsonTests
{
    public enum Kind { Row, Column }

    public record struct Spot(int Row, int Col);

    public class Message
    {
        public int mId = 7;
    }

    /// <summary>
    /// The defaults 7, 2 and [0, 0] differ from what an empty value would give, so a default that
    /// gets overwritten shows up in the tests.
    /// </summary>
    public class Sample : Message
    {
        public bool open;
        public float Share { get; set; } = 2;
        public List<int> VPos = [0, 0];
        [JsonPropertyName("question")] public string? Clue { get; set; }
        public Kind kind;
        public DateTime start;
        [JsonIgnore] public int unsaved;
    }

    /// <summary>
    /// Code can only be set through the constructor, and Tags has no setter and starts filled, so
    /// reading must replace its content rather than add to it.
    /// </summary>
    public sealed class Reply<T>(int code)
    {
        public int Code { get; } = code;
        public T? data;
        public List<string> Tags { get; } = ["old"];
    }

    /// <summary>
    /// Inherited members come first, an enum is written as its number, a whole real keeps its ".0",
    /// and neither "&lt;" nor "é" is escaped. The ignored member is left out.
    /// </summary>
    [Fact]
    public void Members_are_written_in_declared_order_with_reals_as_reals() => Assert.Equal(
        """{"mId":7,"open":false,"Share":2.0,"VPos":[0,0],"question":"<é>","kind":1,"start":"0001-01-01T00:00:00"}""",
        Json.Write(new Sample { Clue = "<é>", kind = Kind.Column }));

    [Fact]
    public void Sloppy_texts_are_read()
    {
        var read = Json.Read<Sample>("\uFEFF" + """
            { "mId": "12", "open": "true", "Share": "0.5", // a remark
              "VPos": [3.0, 4,], "question": 15, "kind": "column", "start": "2026/6/01 00:00:00", "unknown": {}, "unsaved": 1, }
            """)!;
        // The last 0 shows that unsaved is not filled even though the text names it.
        Assert.Equal((12, true, 0.5f, "15", Kind.Column, new DateTime(2026, 6, 1), 0), (read.mId, read.open, read.Share, read.Clue, read.kind, read.start, read.unsaved));
        Assert.Equal([3, 4], read.VPos);
    }

    /// <summary>
    /// Samples are compared by their written text, as the class defines no equality. In the third
    /// case the names differ only in case, so they count as unknown unless anyCase is given.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"mId": null, "VPos": null, "Share": ""}""")]
    [InlineData("""{"MID": 1, "vpos": []}""")]
    public void Defaults_stay_where_the_text_has_nothing_for_them(string text) =>
        Assert.Equal(Json.Write(new Sample()), Json.Write(Json.Read<Sample>(text)));

    [Fact]
    public void Constructors_envelopes_and_keys_of_any_case()
    {
        var reply = Json.Read<Reply<Sample>>("""{"code": 200, "DATA": {"QUESTION": "q"}, "tags": ["new"]}""", anyCase: true)!;
        Assert.Equal((200, "q", "new"), (reply.Code, reply.data!.Clue, Assert.Single(reply.Tags)));
    }

    [Fact]
    public void Maps_pairs_and_extremes_come_back_as_they_were()
    {
        // Writing a second time catches what equality overlooks: two DateTime values are equal
        // whatever their Kind, and maps are equal whatever the order of their keys.
        static void Check<T>(T value, string text)
        {
            Assert.Equal(text, Json.Write(value));
            Assert.Equal(value, Json.Read<T>(text));
            Assert.Equal(text, Json.Write(Json.Read<T>(text)));
        }
        Check(new Dictionary<int, KeyValuePair<int, bool>> { [9] = new(1, true), [2] = new(3, false) }, """{"9":{"Key":1,"Value":true},"2":{"Key":3,"Value":false}}""");
        Check(new Dictionary<float, int[]> { [0.1f] = [1] }, """{"0.1":[1]}""");
        // A JSON key must be a string, so the struct is written as JSON text inside one, with its
        // quotes escaped.
        Check(new Dictionary<Spot, char> { [new(1, 2)] = 'A' }, """{"{\"Row\":1,\"Col\":2}":"A"}""");
        Check(new HashSet<long> { long.MaxValue }, "[9223372036854775807]");
        Check(DateTime.MaxValue, "\"9999-12-31T23:59:59.9999999\"");
        Check(new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc), "\"2026-01-02T03:04:05Z\"");
        Check(new[] { float.NaN, 1e20f }, "[\"NaN\",1E+20]");
    }

    /// <summary>
    /// A value of the wrong type is named by its path. Broken syntax is named by its line, counted
    /// from zero, so 1 is the second line.
    /// </summary>
    [Theory]
    [InlineData("""{"VPos": [1, "x"]}""", "$.VPos[1]")]
    [InlineData("""{"mId": 99999999999}""", "$.mId")]
    [InlineData("""{"start": {}}""", "$.start")]
    [InlineData("[1]", "$")]
    [InlineData("{\n\"mId\" 1}", "LineNumber: 1")]
    public void A_text_that_cannot_be_read_says_where(string text, string where)
    {
        Assert.Contains(where, Assert.ThrowsAny<JsonException>(() => Json.Read<Sample>(text)).Message);
        Assert.False(Json.TryRead<Sample>(text, out _));
    }

    [Fact]
    public void A_parsed_tree_can_be_changed_and_written_inside_an_object()
    {
        var tree = (JsonObject)Json.Parse("""{"a": 1, "b": [2,],}""")!;
        tree.Remove("a");
        Assert.Equal("""{"data":{"b":[2]}}""", Json.Write(new { data = tree }));
        // Blank text reads as null, just like the literal, and does not throw.
        Assert.Null(Json.Read<Sample>(" "));
        Assert.Null(Json.Read<Sample>("null"));
    }
}
