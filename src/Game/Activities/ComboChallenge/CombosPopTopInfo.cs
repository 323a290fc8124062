using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The strip above the combo challenge's tab: the free entries that are left today.</summary>
public sealed class CombosPopTopInfo : EventTopInfo
{
    public Text BushNumText = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Combos.Changed, Show);
        Show();
    }

    private void Show() => BushNumText.Text = $"{Combos.Data?.freeTicketTimes ?? 0}";
}
