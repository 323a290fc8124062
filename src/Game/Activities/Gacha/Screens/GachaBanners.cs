using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The banners of the gacha's kits; with two, the second fades in and out over the first.</summary>
public sealed class GachaBanners : Component
{
    private const float FirstTurn = 3;
    private const float TurnTime = 5.5f;

    public GachaBodyInfoController BodyInfoController1 = null!;
    public GachaBodyInfoController BodyInfoController2 = null!;
    public float FadeTime = 0.6f;

    private bool isSecondShown;

    public Kit ShownKit => (isSecondShown ? BodyInfoController2 : BodyInfoController1).Kit;

    /// <summary>The wished kit comes first.</summary>
    public void Show(GachaConfigData state)
    {
        GachaKitView.ShowAll(Owner, GachaManager.Instance.DetailsKits);
        BodyInfoController1.Show(state);
        BodyInfoController2.Show(state);
    }

    protected override void OnStart() => CallLater(Turn, FirstTurn + FadeTime, every: TurnTime);

    private void Turn()
    {
        if (!BodyInfoController2.Owner.ActiveSelf) return;

        isSecondShown = !isSecondShown;
        Animate.Fade(BodyInfoController2.Get<PanelGroup>()!, isSecondShown ? 1 : 0, FadeTime);
    }
}
