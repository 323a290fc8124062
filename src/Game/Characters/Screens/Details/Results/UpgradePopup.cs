using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Shows what an upgrade has changed, for two seconds or until it is tapped.</summary>
public sealed class UpgradePopup : Component
{
    public const float Seconds = 2;

    public Text BeforeText = null!;
    public Text AfterText = null!;

    /// <param name="before">The record, which has not adopted the rise yet.</param>
    public void ShowLevel(CharacterData before, CharactorInfo after)
    {
        Show(Texts.Get(TextId.KitCharacterLevel, before.CurrentLevel), Texts.Get(TextId.KitCharacterLevel, after.level));
        foreach (var (index, line) in Owner.GetAllBelow<AttributeLine>().Index())
            line.Show(index + 1, before.BaseAttribList.ElementAtOrDefault(index), $"{after.baseAttribList.ElementAtOrDefault(index)}");
    }

    /// <param name="before">The record, which has not adopted the rise yet.</param>
    public void ShowStar(CharacterData before, CharactorInfo after)
    {
        Show(Texts.Get(TextId.CharacterStarStage, before.StarLevel, before.StarSubLevel),
            Texts.Get(TextId.CharacterStarStage, after.starLevel, after.starSubLevel));
        Owner.GetBelow<AttributeLine>()!.Show(before.SpecialId, before.StarBaseVal, $"{after.baseStarRate}");
    }

    public void Hide() => Owner.SetActive(false);

    private void Show(string before, string after)
    {
        (BeforeText.Text, AfterText.Text) = (before, after);
        Owner.SetActive(true);
        HomeUi.PlaySound("levelup");
        CancelCalls(Hide);
        CallLater(Hide, Seconds);
    }
}
