/*
 * Checks that Json fills public fields from text and writes them back without spaces, and that
 * ReadMap gives null for text that is not one whole, valid object.
 */
namespace Brenvale.Engine.Tests.Services;

public sealed class JsonTests
{
    [Fact]
    public void MissingKeysKeepTheirDefaultAndUnknownOnesAreIgnored()
    {
        // The id is 2^53 + 1. A double would round it to 9007199254740992, so numbers must not
        // pass through one.
        var read = Json.Read<Record>("""{"id": 9007199254740993, "rows": [{"name": "木"}], "extra": {}}""");
        Assert.Equal(9007199254740993, read.id);
        Assert.Equal(-1, read.season);
        Assert.Equal("木", read.rows[0].name);
        Assert.Equal("""{"id":9007199254740993,"season":-1,"rows":[{"name":"木"}]}""", Json.Write(read));
    }

    [Theory]
    [InlineData("<html></html>")]
    [InlineData("[1, 2]")]
    [InlineData("")]
    [InlineData("{\"a\":")]
    [InlineData("""{"half an emoji": "\ud83d"}""")]
    public void WhatIsNoObjectGivesNoMap(string text) => Assert.Null(Json.ReadMap(text));

    private sealed class Record
    {
        public long id = 1;
        public int season = -1;
        public List<Row> rows = [];
    }

    private sealed class Row
    {
        public string name = "";
    }
}
