using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A short message that floats up and fades away by itself.</summary>
public sealed class ToastHandler : Component
{
    private const float ShortestReading = 0.8f;
    private const float LongestReading = 4;
    private const float SecondsOfFading = 1;
    private const float Rise = 300;

    public Image ToastImgBg = null!;
    public Text ToastTxt = null!;

    private Action? callBack;

    /// <summary>How long a message is in sight.</summary>
    public static float SecondsShown(string text) => SecondsToRead(text) + SecondsOfFading;

    /// <param name="bgColor">Tints the background; none leaves it as it was drawn.</param>
    /// <param name="yPos">How far above the middle of the screen it begins.</param>
    public void InitToast(
        string str, Action? callback, Color? bgColor, Color? textColor, float yPos = 0, float zOrder = -300)
    {
        ToastImgBg.Color = bgColor ?? Color.White;
        ToastTxt.Color = textColor ?? ToastTxt.Color;
        ToastTxt.Text = str;
        callBack = callback;
        ToastImgBg.Owner.LocalPosition = ToastImgBg.Owner.LocalPosition with { Y = yPos };
        Owner.LocalPosition = new Vector3(0, 0, zOrder);
        CallLater(MoveAndFadeOut, SecondsToRead(str));
    }

    public void MoveAndFadeOut()
    {
        Animate.Fade(ToastImgBg, 0, SecondsOfFading).OnDone(End);
        Animate.Fade(ToastTxt, 0, SecondsOfFading);
        Animate.LocalY(Owner, ToastImgBg.Rect!.Height + Rise, SecondsOfFading);
    }

    /// <summary>A Chinese, Japanese or Korean letter says as much as two others.</summary>
    private static float SecondsToRead(string text) =>
        Math.Clamp(text.Sum(letter => letter >= '\u2E80' ? 0.1f : 0.05f), ShortestReading, LongestReading);

    private void End()
    {
        UIManager.Instance.HideOwn(GameState.ToastPrefab, this);
        callBack?.Invoke();
    }
}
