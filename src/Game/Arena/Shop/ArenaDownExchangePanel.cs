using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>Tells once which rewards of the shop now need a lower rank.</summary>
public sealed class ArenaDownExchangePanel : DataPanelBase
{
    public Text DesText = null!;

    /// <summary>Hidden; every line is a copy of it.</summary>
    public ArenaDownDetailsItem DownDetailsItem = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public override void Init(object? data)
    {
        if (data is not int group) return;

        var rows = Arena.GetMaxDownGradeExchangeShopListWithId(group, out var kit);
        DesText.Owner.SetActive(kit != Kit.None);
        DesText.Text = Texts.Get(TextId.ArenaLowerRanks, KitLook.NameOf(kit));
        if (rows.Count > 0) Arena.SetDownGradePanelShowStatus(group, true);
        DownDetailsItem.ShowCopies(rows, (line, row) => line.SetItemData(row));
    }

    public override void Reset()
    {
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ArenaDownExchangePanel);
}
