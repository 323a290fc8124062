using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The strip above the championships' tab: the materials. They are counted when their boxes have been opened.</summary>
public sealed class ChampionshipsActivityTopInfo : Component
{
    public List<GoodsCounter> Materials = [];
    public SceneObject HelpBtn = null!;

    /// <summary>Where coins fly to.</summary>
    public SceneObject Coins = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    /// <param name="onClosed">Runs when the player has read the rules.</param>
    public void OpenHelp(bool isGuide, Action? onClosed = null) => UIManager.Instance.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND,
        new ActivityHelpData(TextId.ChampionshipRules, true, GuideIdType.Championships, isGuide) { OnClosed = onClosed });

    protected override void OnStart()
    {
        this.Listen(Manager.Changed, ShowMaterials);
        ShowMaterials();
    }

    private void ShowMaterials()
    {
        var hidden = Manager.Unopened.SelectMany(box => box.boxRewardList).ToLookup(item => (GoodsType)item.itemId, item => item.itemNum);
        foreach (var material in Materials) material.LeaveOut(hidden[material.Goods].Sum());
    }

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);
}
