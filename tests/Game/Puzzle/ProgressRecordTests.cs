/*
 * Checks the stored text of a level's progress in both directions: writing the placed slots as
 * JSON, and reading back as much as possible from damaged text.
 */
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class ProgressRecordTests
{
    [Fact]
    public void ARecordListsItsSlotsUnderTheLevelAndAnEmptyOneIsNoText()
    {
        Assert.Equal("""{"Windmill":["A2","A3"]}""", ProgressRecord.Write(PuzzleName.Windmill, ["A2", "A3"]));
        Assert.Equal("", ProgressRecord.Write(PuzzleName.Windmill, []));
    }

    /// <summary>
    /// Names that are complete survive a cut or a stray character, so the unclosed A1 is lost but
    /// A2 and A3 stay. Another level, a value that is no list, or no object at all gives nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"Windmill":["A2",7,null,"A3"]}""", "A2 A3")]
    [InlineData("""{"Windmill":["A2","A3","A1""", "A2 A3")]
    [InlineData("""{"Windmill":["A2"§"A3"]}""", "A2 A3")]
    [InlineData("""{"Christmas":["A2"]}""", "")]
    [InlineData("""{"Windmill":"A2"}""", "")]
    [InlineData("[1]", "")]
    [InlineData("junk", "")]
    public void ADamagedRecordGivesWhatIsLeftOfIt(string text, string slots) =>
        Assert.Equal(slots, string.Join(' ', ProgressRecord.Read(PuzzleName.Windmill, text)));
}
