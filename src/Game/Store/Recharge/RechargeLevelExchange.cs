using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>The track of the top-up gifts: a card for each tier over a bar with the total.</summary>
public sealed class RechargeLevelExchange : Component
{
    public SceneObject Template = null!;
    public Image Fill = null!;
    public Text TotalText = null!;

    private static CumulateRechargeManager Recharge => CumulateRechargeManager.Instance;

    /// <summary>How full the bar is, 0 to 1: it reaches the middle of a tier's share with that tier's threshold.</summary>
    public static float ProgressOf(List<int> thresholds, int total)
    {
        var next = thresholds.FindIndex(threshold => threshold > total);
        if (next < 0) return 1;
        var previous = next == 0 ? 0 : thresholds[next - 1];
        var part = (float)(total - previous) / (thresholds[next] - previous);
        return (next == 0 ? part / 2 : next - 0.5f + part) / thresholds.Count;
    }

    public void Init()
    {
        foreach (var tier in Recharge.GetModelDataList())
        {
            var card = Template.Copy(Template.Parent);
            card.Name = $"Tier{tier.Id}";
            card.SetActive(true);
            card.Get<RechargeExchangePuzzleItem>()!.Init(tier);
        }

        this.Listen(Recharge.Changed, UpdateScrollProgress);
        UpdateScrollProgress();
    }

    private void UpdateScrollProgress()
    {
        var total = Recharge.GetTotalRechargeCentsNumber();
        Fill.FillAmount = ProgressOf(Recharge.GetModelDataList().ConvertAll(tier => tier.LevelExchangeUSPrice), total);
        TotalText.Text = $"{Texts.Get(TextId.StoreTotal)}{Texts.Dollars(total)}";
    }
}
