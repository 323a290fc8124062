using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Characters;

/// <summary>When a character's next step has a red dot, by what the server last told.</summary>
public sealed class CharacterDotTests : IDisposable
{
    private const int Material = 5;

    private readonly PanelStage stage = new();

    public CharacterDotTests() => Alice.RecordHadGetOpenInfoReward(CharacterForm.First);

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private static CharacterData Alice => Characters.GetCharacterDataById(CharacterEnum.ALICE)!;

    private static (bool, bool) CardAndEntrance => (Alice.IsCanUpLevelOrStar(), Characters.IsAllCharacterDatasRedPoint());

    public void Dispose() => stage.Dispose();

    /// <param name="level">Of at most four.</param>
    /// <param name="star">Which star the next level asks for; she has one.</param>
    /// <param name="owned">How much of the five pieces of material the player has.</param>
    /// <param name="hasDot">What is expected.</param>
    [Theory]
    [InlineData(3, 1, Material, true)]
    [InlineData(3, 1, Material - 1, false)]
    [InlineData(3, 2, Material, false)]
    [InlineData(4, 1, Material, false)]
    public void TheNextLevelHasADotWhileItCanBePaid(int level, int star, int owned, bool hasDot)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Charactor_UpLevel, owned);
        Alice.UpdateInfo(new()
        {
            avatarUnLockList = [0],
            level = level,
            maxLevel = 4,
            starLevel = 1,
            limitStarLevel = star,
            levelUpItemList = [new() { itemId = (int)GoodsType.Charactor_UpLevel, itemNum = Material }],
        });
        Assert.Equal((hasDot, (hasDot, hasDot)), (Alice.IsHaveCharacterCanUpLevel(), CardAndEntrance));
    }

    /// <param name="stages">Behind a star of which there is only this one, with four stages.</param>
    /// <param name="level">The character's level, of which the next star asks for five.</param>
    /// <param name="owned">How much of the five pieces of material the player has.</param>
    /// <param name="hasDot">What is expected.</param>
    [Theory]
    [InlineData(3, 5, Material, true)]
    [InlineData(3, 5, Material - 1, false)]
    [InlineData(3, 4, Material, false)]
    [InlineData(4, 5, Material, false)]
    public void TheNextStarHasADotWhileItCanBePaid(int stages, int level, int owned, bool hasDot)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Charactor_UpStar, owned);
        Alice.UpdateInfo(new()
        {
            avatarUnLockList = [0],
            level = level,
            limitLevel = 5,
            starSubLevel = stages,
            maxSubStarLevel = 4,
            starUpItemList = [new() { itemId = (int)GoodsType.Charactor_UpStar, itemNum = Material }],
        });
        Assert.Equal((hasDot, (hasDot, hasDot)), (Alice.IsHaveCharacterCanUpStar(), CardAndEntrance));
    }

    [Fact]
    public void KnowledgeThatAsksForTheSecondFormHasADot()
    {
        CharacterKnowledgeManager.Instance.SetHasShowedViewAfterUnlock(Alice.Id, true);
        Alice.UpdateInfo(new()
        {
            avatarUnLockList = [0, 1],
            level = 9,
            maxView = 7,
            unlockView = -1,
            unlockSubView = -1,
            viewItemList = [new() { itemId = CharacterStarLevelManager.SpecialFlag, itemNum = 1 }],
        });
        Assert.True(Alice.IsCanUpLevelOrStar());
    }
}
