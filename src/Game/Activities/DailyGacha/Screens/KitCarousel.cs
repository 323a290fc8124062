using Brenvale.Engine;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Fades from kit to kit. A featured kit comes back after each regular one.</summary>
public sealed class KitCarousel : Component
{
    private const float FirstDelay = 3;
    private const float Period = 5;
    private const float FadeTime = 1.5f;

    private readonly List<DailyGachaBodyInfoController> order = [];
    private int step;

    /// <summary>The cards of the three regular kits.</summary>
    public List<DailyGachaBodyInfoController> Regular = [];

    public DailyGachaBodyInfoController Featured = null!;

    /// <summary>The button to the shown kit, which takes that card's tint.</summary>
    public Image DetailButton = null!;

    /// <summary>Those of the regular cards, then that of the featured one.</summary>
    public List<Color> Tints = [];

    public Kit ShownKit => order.Count > 0 ? Shown.Kit : Kit.None;

    private DailyGachaBodyInfoController Shown => order[step % order.Count];

    /// <summary>Starts anew at the first card. <see cref="Featured"/> is filled by the caller.</summary>
    /// <param name="firstRegular">Which regular kit comes first.</param>
    public void Show(bool hasFeatured, int firstRegular)
    {
        var (kits, characters) = (DailyGachaManager.Instance.KitIds, DailyGachaManager.Instance.Chars);
        var count = Math.Min(kits.Count, Regular.Count);
        order.Clear();
        for (var turn = 0; turn < count; turn++)
        {
            var index = (firstRegular + turn) % count;
            Regular[index].InitData(kits[index], characters.ElementAtOrDefault(index));
            if (hasFeatured) order.Add(Featured);
            order.Add(Regular[index]);
        }

        if (order.Count == 0) order.Add(Featured);
        step = 0;
        foreach (var card in Regular.Append(Featured)) card.Owner.SetActive(card == Shown);
        Fade(seconds: 0);
        CancelCalls(RunFadeAni);
        CallLater(RunFadeAni, FirstDelay, every: Period);
    }

    private void RunFadeAni()
    {
        var old = Shown;
        step++;
        if (Shown == old) return;

        Animate.Fade(old.Find("Heading")!.GetOrAdd<PanelGroup>(), 0, FadeTime / 3);
        Fade(FadeTime).OnDone(() => old.Owner.SetActive(old == Shown));
    }

    /// <summary>The new card covers the old one, so that the stage is never see-through.</summary>
    private Motion Fade(float seconds)
    {
        var group = Shown.Owner.Get<PanelGroup>()!;
        Shown.Owner.SetActive(true);
        Shown.Owner.MoveToFront();
        Shown.Find("Heading")!.GetOrAdd<PanelGroup>().Alpha = 1;
        DetailButton.Color = Tints[Shown == Featured ? Regular.Count : Regular.IndexOf(Shown)];
        Animate.Kill(group);
        group.Alpha = seconds > 0 ? 0 : 1;
        return Animate.Fade(group, 1, seconds);
    }
}
