using Brenvale.Engine;

namespace Brenvale.Game.Activities.Board;

/// <summary>The strip above the combo challenge's tab: the free entries that are left today.</summary>
public sealed class CombosPopTopInfo : EventTopInfo
{
    public Text BushNumText = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    protected override void OnStart()
    {
        this.Listen(h => Combos.Changed += h, h => Combos.Changed -= h, Show);
        Show();
    }

    private void Show() => BushNumText.Text = $"{Combos.Data?.freeTicketTimes ?? 0}";
}
