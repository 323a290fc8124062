/*
 * Checks how single cells of the game's tables are read when they are empty, incomplete or not
 * numeric. Each test hands text straight to a parser or record, without a server, and compares the
 * result with the fallback expected there. The fallbacks differ: some readers drop the faulty
 * part, others keep it with a zero or a one.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>A mistake in a cell of a table costs that cell only.</summary>
public sealed class TableMistakeTests
{
    /// <summary>
    /// Of the six parts only the first and last are kept. The others have a word for a number, one
    /// number or three.
    /// </summary>
    [Theory]
    [InlineData("3,600|x,5|4,y|7|1,2,3|1,300", "(3, 600) (1, 300)")]
    [InlineData("", "")]
    [InlineData(null, "")]
    public void PartsThatAreNotTwoNumbersAreLeftOut(string? cell, string pairs) =>
        Assert.Equal(pairs, string.Join(' ', IntPairs.Parse(cell).Select(pair => (pair.Key, pair.Value))));

    [Theory]
    [InlineData("3,20", 3, 20)]
    [InlineData("0,20", 1, 20)]
    [InlineData("often,20", 1, 20)]
    [InlineData(null, 1, 0)]
    public void ATaskWithoutACountIsDoneOnce(string? cell, int count, int threshold) =>
        Assert.Equal(new SevenSignCondition(count, threshold), SevenSignCondition.Parse(cell));

    /// <summary>
    /// Both numbers must be readable; "2_x" gives (0, 0) and not (2, 0).
    /// </summary>
    [Theory]
    [InlineData("2_3", 2, 3)]
    [InlineData("2", 0, 0)]
    [InlineData("x_3", 0, 0)]
    [InlineData("2_x", 0, 0)]
    public void ATaskWhoseStarsCannotBeReadAsksForNone(string cell, int stars, int sparks) =>
        Assert.Equal((stars, sparks), new MysteryBattleItemData { dispatchRoleStar = cell }.NeededStars);

    [Fact]
    public void AMissingNumberOfAnActivityIsZero()
    {
        Assert.Empty(LimitedCollectActivityData.Parse(""));
        // Unlike the pairs above, a faulty part is kept: the missing third number and the
        // unreadable x each become 0.
        Assert.Equal([new(5, 110, 0), new(0, 7, 2)], LimitedCollectActivityData.Parse("5,110|x,7,2"));
    }

    /// <summary>
    /// The type decides how the cell is read. A model needs the whole cell to be one number, goods
    /// need the form "1_5", whose second number is the amount, and a normal cell ignores the text.
    /// </summary>
    [Theory]
    [InlineData(DiceFloorEventType.Model, "12", 12, 0)]
    [InlineData(DiceFloorEventType.Model, "1_5", 0, 0)]
    [InlineData(DiceFloorEventType.Award, "1_5", 0, 5)]
    [InlineData(DiceFloorEventType.Award, "12", 0, 0)]
    [InlineData(DiceFloorEventType.Normal, "1_5", 0, 0)]
    public void ACellOfABoardHoldsAModelOrGoods(DiceFloorEventType type, string cell, int level, int goods)
    {
        var item = new DiceItem(1, 1, type, 0, cell, 0);
        Assert.Equal((level, goods), (item.Level, item.Award?.itemNum ?? 0));
    }

    [Fact]
    public void ABoardWithoutFloorsStaysClosed() => Assert.Null(AdventureFloors.Read(AdventureFloors.FirstBoard, [], []));
}
