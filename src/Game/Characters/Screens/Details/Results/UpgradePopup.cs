using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Shows what an upgrade has changed, for two seconds or until it is tapped.</summary>
public sealed class UpgradePopup : Component
{
    public const float Seconds = 2;

    public Text beforeText = null!;
    public Text nextText = null!;

    /// <param name="before">The record, which has not adopted the rise yet.</param>
    public void ShowLevel(CharactorData before, CharactorInfo after)
    {
        Show(Texts.Get(TextId.KitCharacterLevel, before.CurrentLevel), Texts.Get(TextId.KitCharacterLevel, after.level));
        foreach (var (index, line) in Owner.GetAllBelow<AttributeLine>().Index())
            line.Show(index + 1, before.BaseAttribList.ElementAtOrDefault(index), $"{after.baseAttribList.ElementAtOrDefault(index)}");
    }

    /// <param name="before">The record, which has not adopted the rise yet.</param>
    public void ShowStar(CharactorData before, CharactorInfo after)
    {
        Show(Texts.Get(TextId.CharacterStarStage, before.StarLevel, before.StarSubLevel),
            Texts.Get(TextId.CharacterStarStage, after.starLevel, after.starSubLevel));
        Owner.GetBelow<AttributeLine>()!.Show(before.SpecailId, before.StarBaseVal, $"{after.baseStarRate}");
    }

    public void Hide() => Owner.SetActive(false);

    private void Show(string before, string after)
    {
        (beforeText.Text, nextText.Text) = (before, after);
        Owner.SetActive(true);
        HomeUi.PlaySound("levelup");
        CancelCalls(Hide);
        CallLater(Hide, Seconds);
    }
}
