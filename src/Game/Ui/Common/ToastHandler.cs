using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A short message that floats up and fades away by itself.</summary>
public sealed class ToastHandler : Component
{
    private const float SecondsInPlace = 0.8f;
    private const float SecondsOfFading = 1;
    private const float Rise = 300;

    public Image ToastImgBg = null!;
    public Text ToastTxt = null!;

    private Action? callBack;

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
        CallLater(MoveAndFadeOut, SecondsInPlace);
    }

    public void MoveAndFadeOut()
    {
        Animate.Fade(ToastImgBg, 0, SecondsOfFading).OnDone(End);
        Animate.Fade(ToastTxt, 0, SecondsOfFading);
        Animate.LocalY(Owner, ToastImgBg.Rect!.Height + Rise, SecondsOfFading);
    }

    private void End()
    {
        UIManager.Instance.HideOwn(GameState.ToastPrefab, this);
        callBack?.Invoke();
    }
}
