using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the next floor without a bomb and the top have to give.</summary>
public sealed class FortuneDestinations : Component
{
    public SceneObject SafeFloorLayoutObj = null!;
    public Text SafeFloorNameTxt = null!;
    public FortuneItemView SafeItem = null!;
    public Text TopFloorNameTxt = null!;
    public Text TopFloorDesTxt = null!;
    public FortuneItemView TopItem = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    public void Refresh()
    {
        var safe = Tower.GetNearBySafeFloor();
        SafeFloorLayoutObj.SetActive(safe is not null);
        if (safe is { } floor)
        {
            SafeFloorNameTxt.Text = FortuneTexts.Floor(floor);
            Show(SafeItem, Tower.GetSafetyItemDatas(floor));
        }

        // Once all models are won, the pieces at the top are what the ride is for.
        if (Tower.IsExchangeAllKitLevel())
            TopFloorDesTxt.Text = Texts.Get(TextId.CharacterPieceName, FortuneTexts.Character(Tower.GetPieceForm()));

        TopFloorNameTxt.Text = FortuneTexts.Floor(FortuneTowerData.TopFloor);
        Show(TopItem, Tower.GetTopItemDatas());
    }

    private static void Show(FortuneItemView template, IEnumerable<FortuneItemData> items) =>
        template.ShowCopies(items, (view, item) => view.Show(item));
}
