using System.Collections;
using System.Numerics;
using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The speech bubble of a guide step, with the guide's head.</summary>
public sealed partial class GuideDialog : Component
{
    private const float WidestHead = 140;
    private const float TextMargin = 36;
    private const float RoomForHead = 150;

    // What is not typed yet already takes its room, so no line moves while the others appear.
    private const string Transparent = "#00000000";

    // The hand or the head needs this much between the bubble and the target.
    private const float Clearance = 130;

    // Taps don't count while a message is typed, so long ones are typed faster.
    private const float MostTypingSeconds = 1;

    private Vector2 wanted;

    public Text Msg = null!;
    public Image HeadIcon = null!;
    public SceneObject TapSign = null!;

    public bool IsTyping { get; private set; }

    /// <summary>Removes colour tags; one that is never closed stays as text.</summary>
    public static string TryRemoveColorStr(string text) => ColorTag().Replace(text, "");

    public void Show(GuideStep step, Vector3 headDelta)
    {
        Owner.SetActive(step.Message != "");
        if (step.Message == "") return;

        ShowHead(step, headDelta);
        Msg.Rect!.Fill(step.ShowsHead ? RoomForHead + TextMargin : TextMargin, TextMargin, TextMargin, TextMargin - 8);
        Msg.Text = step.Message;
        var height = MathF.Max(step.DialogHeight > 0 ? step.DialogHeight : Rect!.Height, Msg.PreferredHeight + 2 * TextMargin);
        Rect!.SizeDelta = Rect.SizeDelta with { Y = height };
        wanted = step.DialogPosition == default ? Rect.AnchoredPosition : step.DialogPosition.AsVector2();
        if (step.TypingInterval > 0) StartRoutine(AnimMesString(step.TypingInterval, step.Message));
    }

    /// <summary>Stands where the step asks, or beside the target, on that side if there is room, if it would cover it.</summary>
    public void Place(Box2? target, bool takesAnyTap)
    {
        TapSign.SetActive(takesAnyTap && !IsTyping);
        var (place, room) = (wanted, (Owner.Parent!.Rect!.Height - Rect!.Height) / 2);
        var roomAside = MathF.Max(0, (Owner.Parent.Rect.Width - Rect.Width) / 2);
        if (target is { } area)
        {
            var distance = (area.Height + Rect.Height) / 2 + Clearance;
            var offset = place.Y < area.Centre.Y ? -distance : distance;
            var (near, far) = (area.Centre.Y + offset, area.Centre.Y - offset);
            var beside = MathF.Abs(near) >= room && MathF.Abs(far) < room ? far : near;

            // At the window's edge the bubble comes closer than that, as long as it leaves the target free.
            if (MathF.Abs(place.Y - area.Centre.Y) < distance && MathF.Abs(beside) < room + Clearance) place.Y = beside;
        }

        Rect.AnchoredPosition = new(Math.Clamp(place.X, -roomAside, roomAside), MathF.Max(-room, MathF.Min(place.Y, room)));
    }

    [GeneratedRegex("<color[^<>]*>|</color>")]
    private static partial Regex ColorTag();

    private void ShowHead(GuideStep step, Vector3 delta)
    {
        HeadIcon.Owner.SetActive(step.ShowsHead);
        HeadIcon.Rect!.AnchoredPosition += delta.AsVector2();
        if (step.HeadSprite == null) return;

        HeadIcon.Sprite = step.HeadSprite;
        HeadIcon.SetNativeSize();
        HeadIcon.Rect.SizeDelta *= MathF.Min(1, WidestHead / HeadIcon.Rect.Width);
    }

    private IEnumerator AnimMesString(float interval, string message)
    {
        var plain = TryRemoveColorStr(message);
        interval = MathF.Min(interval, MostTypingSeconds / MathF.Max(plain.Length, 1));
        IsTyping = true;
        for (var typed = 0f; typed < plain.Length; typed += App.Current.Clock.FrameTime / interval)
        {
            Msg.Text = $"{plain[..(int)typed]}<color={Transparent}>{plain[(int)typed..]}</color>";
            yield return null;
        }

        Msg.Text = message;
        IsTyping = false;
    }
}
