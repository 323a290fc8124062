/*
 * Lists each old flower with its new one, and on OK closes and queries the garden silently. Init
 * has to bring the data before OnStart lays out the rows.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>Which old flowers turned into which new ones.</summary>
public sealed class CivilizationTreeExchangePanel : DataPanelBase
{
    private TreeUpdateData moved = new();

    public GardenExchangeRow Row = null!;

    public override void Init(object? data) => moved = data as TreeUpdateData ?? moved;

    public override void Reset()
    {
    }

    /// <summary>
    /// Zip pairs the lists by position and stops at the shorter: three old and two new flowers give
    /// two rows.
    /// </summary>
    protected override void OnStart() =>
        Row.ShowCopies(moved.oldItemList.Zip(moved.newItemList), (row, pair) => row.Show(pair.First, pair.Second));

    private void OnOKBtnClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.CivilizationTreeExchangePanel);
        CivilizationTreeManager.Instance.Query(_ => { }, isSilent: true);
    }
}
