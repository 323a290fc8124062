using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A short message that floats up and fades away by itself.</summary>
public sealed class ToastHandler : Component
{
    private const float SecondsInPlace = 0.8f;
    private const float SecondsOfFading = 1;
    private const float Rise = 300;

    public Image toastImgBg = null!;
    public Text toastTxt = null!;

    private Action? callBack;

    /// <param name="bgColor">Tints the background; none leaves it as it was drawn.</param>
    /// <param name="yPos">How far above the middle of the screen it begins.</param>
    public void InitToast(
        string str, Action? callback, Color? bgColor, Color? textColor, float yPos = 0, float zOrder = -300)
    {
        toastImgBg.Color = bgColor ?? Color.White;
        toastTxt.Color = textColor ?? toastTxt.Color;
        toastTxt.Text = str;
        callBack = callback;
        toastImgBg.Owner.LocalPosition = toastImgBg.Owner.LocalPosition with { Y = yPos };
        Owner.LocalPosition = new Vector3(0, 0, zOrder);
        CallLater(MoveAndFadeOut, SecondsInPlace);
    }

    public void MoveAndFadeOut()
    {
        Animate.Fade(toastImgBg, 0, SecondsOfFading).OnDone(End);
        Animate.Fade(toastTxt, 0, SecondsOfFading);
        Animate.LocalY(Owner, toastImgBg.Rect!.Height + Rise, SecondsOfFading);
    }

    private void End()
    {
        UIManager.Instance.HideOwn(GameState.ToastPrefab, this);
        callBack?.Invoke();
    }
}
