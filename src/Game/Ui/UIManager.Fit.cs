using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Fitting the layers to the shape of the screen.</summary>
public sealed partial class UIManager
{
    private const float UprightPhone = 9f / 16;

    /// <summary>
    /// Chooses how a layer is scaled. It stays so until the next call; screens that change it put it back when they close.
    /// </summary>
    /// <param name="matchWidthOrHeight">0 keeps the reference width, 1 the height; used only when the rule sets no value.</param>
    public void SetAdapterScreen(AdapterScreen widthAdapter, UIGroup group = UIGroup.FIRST, float matchWidthOrHeight = 0)
    {
        if (ScalerOf(group).OrNone() is not { } scaler) return;
        scaler.Expands = widthAdapter == AdapterScreen.AdapteScreen_Automatic;
        if (scaler.Expands) return;

        var screen = App.Current.Screen;
        var wideness = screen.Width / (float)screen.Height - UprightPhone;
        scaler.Match = widthAdapter switch
        {
            AdapterScreen.AdapteScreen_Width => 0,
            AdapterScreen.AdapteScreen_Height => 1,
            AdapterScreen.AdapteScreen_AutomaticBy_Width => Math.Clamp(wideness, 0, 1),
            AdapterScreen.AdapteScreen_AutomaticBy_Hight => Math.Clamp(1 - wideness, 0, 1),
            _ => matchWidthOrHeight,
        };
    }

    private CanvasScaler? ScalerOf(UIGroup group) => UiCanvasList.Count == 0 ? null : UiCanvasList[(int)group].Get<CanvasScaler>();

    private void Fit(PanelInfo panel)
    {
        if (panel.Fit is not { } fit || (Has(panel, PanelTraits.FitsOnlyTablets) && !U2Utils.CheckCurrDeviceIsPad())) return;
        SetAdapterScreen(fit);
    }
}
