/*
 * Celebrates a level rise by comparing the values before and after it in one server answer. Init
 * fills the property rows, lists new rewards and hides that text when there are none. A tap hides
 * the panel and raises Closed, on which the island screen continues.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Celebrates a new level of the pet home.</summary>
public sealed class PetHomeUpLevelPanel : DataPanelBase
{
    /// <summary>
    /// Static, so that a screen can listen before any such panel exists.
    /// </summary>
    private static readonly AppLocal<Signal> closed = new(() => new());

    public Text BeforeLevelText = null!;
    public Text NextLevelText = null!;
    public Text RewardText = null!;
    public SceneObject Rows = null!;

    /// <summary>Raised when the player has seen the new level.</summary>
    public static Signal Closed => closed.Value;

    private static PetHomeManager Home => PetHomeManager.Instance;

    public override void Init(object? data)
    {
        if (data is not PetHomeConfigResData home) return;

        OfferUi.PlaySound("reward");
        (BeforeLevelText.Text, NextLevelText.Text) = ($"{home.beforeHomeLevel}", $"{home.homeLevel}");
        // Rows are matched by position: the first row shows property 1 with the values at index 0,
        // so both lists must follow the order of the property numbers.
        foreach (var (index, row) in Rows.GetAllBelow<HomePropertyRow>().Index())
            row.Show(index + 1, ValueOf(home.beforeHomeAttribList, index), ValueOf(home.homeAttribList, index));
        var parts = RewardsOf(home);
        RewardText.Owner.SetActive(parts.Count > 0);
        RewardText.Text = Texts.Labelled(TextId.Rewards, Texts.List(parts));
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// A missing entry counts as 0, so a property gained with this level rises from 0.
    /// </summary>
    private static int ValueOf(List<HomeAttribute> properties, int index) => properties.ElementAtOrDefault(index)?.attribVal ?? 0;

    private static List<string> RewardsOf(PetHomeConfigResData home)
    {
        List<string> parts = [];
        var rewards = Home.GetHomeLevelRewardTypes(home.beforeHomeLevel, home.homeLevel);
        if (rewards.ContainsKey(PetHomeLevelRewardType.AreaPoint)) parts.Add(Texts.Get(TextId.NewArea));
        var hasPlan = rewards.TryGetValue(PetHomeLevelRewardType.DrawingPape, out var plan);
        // A plan is named only while the player holds none of it.
        if (hasPlan && PlayerDataManager.Instance.GetGoods((GoodsType)plan) < 1) parts.Add(Texts.Get(TextId.NewPlan));
        // Going from 2 areas to 4 adds the room text with +2.
        if (home.currentAreaNum > home.beforeAreaNum) parts.Add($"{Texts.Get(TextId.Room)} +{home.currentAreaNum - home.beforeAreaNum}");
        return parts;
    }

    private void OnBgClick()
    {
        UIManager.Instance.HideUI(GameState.PetHomeUpLevelPanel);
        closed.Value.Raise();
    }
}
