using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ui;

/// <summary>Knows what kind of screen the device has, and how far panels stay away from its edges.</summary>
public sealed class SafeAreaController : InnerSingleton<SafeAreaController>
{
    private const float TallScreen = 0.56f;
    private const float NotchedPhoneHeight = 2436;
    private const float NotchHeight = 55;
    private const float FirstNotch = 50;

    // A window that is mostly notch keeps some room for the game.
    private const int LargestNotch = 10;

    private static readonly string[] iPhoneX =
    [
        "iPhone10,3", "iPhone10,6", "iPhone11,2", "iPhone12,1", "iPhone12,3", "iPhone12,5", "iPhone12,13", "iPhone13,1", "iPhone13,2",
        "iPhone13,3", "iPhone13,4",
    ];

    private bool hadRefreshPhoneWithEars;

    /// <summary>Raised when the paddings have changed.</summary>
    public Signal PaddingChanged { get; } = new();

    /// <summary>Left and right.</summary>
    public (float left, float right) IPhoneXHorizontalPadding => (0, 0);

    /// <summary>Top and bottom.</summary>
    public (float top, float bottom) IPhoneXVerticalPadding { get; private set; } = (110, 110);

    public float DownScaleMultiplier => 1;

    private static string Model => App.Current.Get<Device>().Model;

    private static Screen Screen => App.Current.Screen;

    private static float NotchPadding
    {
        get
        {
            if (Screen.NotchHeight == 0) return Screen.Height / NotchedPhoneHeight * NotchHeight;

            // The canvases make room for four times the padding, which changes how many pixels a unit has.
            var covered = MathF.Min(Screen.NotchHeight, Screen.Height / LargestNotch);
            var room = new Vector2(Screen.ColumnWidth, Screen.Height - covered * 4) / CanvasScaler.UprightPhone;
            return covered / MathF.Min(room.X, room.Y);
        }
    }

    public void Inits() => Init();

    public void Init()
    {
        var isFirstNotch = IsIphoneX() || IsIphoneXs();
        if (Screen.NotchHeight > 0) Screen.Resized.Add(FitNotch);
        if (isFirstNotch) IPhoneXVerticalPadding = (FirstNotch, FirstNotch);
        RefreshAndroidPhonePadding(isFirstNotch);
    }

    /// <summary>Makes room for a notch, once a run; it may become known only after the start.</summary>
    /// <param name="isChanged">The paddings have changed before.</param>
    public void RefreshAndroidPhonePadding(bool isChanged = false)
    {
        if (hadRefreshPhoneWithEars) return;
        if (IsPhoneWithEars())
        {
            hadRefreshPhoneWithEars = true;
            FitNotch();
        }
        else if (isChanged)
        {
            PaddingChanged.Raise();
        }
    }

    public bool IsOppoR15() => IsModel("oppo", "pacm00") || IsModel("oppo", "pact00");

    public bool IsOppoK1() => IsModel("oppo", "pbcm30");

    public bool IsVivoX21() => IsModel("vivo", "x21");

    public bool IsVivoY85() => IsModel("vivo", "y85");

    public bool IsHuaweiP20() => IsModel("huawei", "p20");

    public bool IsHuaweip30() => IsModel("huawei", "p30");

    public bool IsIphoneX() => iPhoneX.Contains(Model);

    public bool IsIphoneXs() => Model is "iPhone11,8" or "iPhone11,6";

    /// <summary>True on tall screens; the name refers to landscape orientation.</summary>
    public bool IsWideDevice() => Screen.Width / (float)Screen.Height <= TallScreen;

    /// <summary>True where the screen goes on beside a notch.</summary>
    public bool IsPhoneWithEars() =>
        IsOppoR15() || IsOppoK1() || IsVivoX21() || IsVivoY85() || IsHuaweiP20() || IsHuaweip30()
        || CNChannelTools.Instance.IsHeteromorphismScreen() || NotchScreenManager.Instance.IsNotchScreen;

    private void FitNotch()
    {
        IPhoneXVerticalPadding = (NotchPadding, NotchPadding);
        PaddingChanged.Raise();
    }

    private static bool IsModel(string maker, string number) =>
        Model.Contains(maker, StringComparison.OrdinalIgnoreCase) && Model.Contains(number, StringComparison.OrdinalIgnoreCase);
}
