using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A sideways drag over the model turns it by a quarter, once a drag.</summary>
public sealed class ModelSwipe : LevelScreenPart<BattlePanel>
{
    private const float TurnPixels = 20;
    private const float RestAfterPinch = 0.25f;
    private float nextDragTime;
    private bool isHandleRotation;

    protected override void OnCreated()
    {
        Owner.Add<DragRecogniser>();
        Owner.Add<PinchRecogniser>();
        var twoFingers = Owner.Add<DragRecogniser>();
        (twoFingers.Fingers, twoFingers.Message) = (2, nameof(OnPinch));
    }

    private void OnDrag(Gesture gesture)
    {
        if (!Screen.IsOpListen)
        {
            foreach (var strip in Screen.Strips) strip.OnIgnoredDrag(gesture);
            return;
        }

        if (gesture.Phase == GesturePhase.Started)
        {
            isHandleRotation = LevelScreen.IsOverModel(gesture) && App.Current.Clock.GameTime >= nextDragTime;
            if (isHandleRotation) Screen.Guides.OnPlayerActed();
        }

        if (isHandleRotation) Follow(gesture.TotalMovement.X);
    }

    private void OnPinch(Gesture gesture) => nextDragTime = App.Current.Clock.GameTime + RestAfterPinch;

    /// <summary>While the camera still turns the swipe waits, so that quick swipes in a row all count.</summary>
    private void Follow(float pixels)
    {
        if (MathF.Abs(pixels) <= TurnPixels) return;
        var facing = Puzzle.CurrentDirect;
        Screen.Turn(isRight: pixels > 0);
        isHandleRotation = Puzzle.CurrentDirect == facing;
    }
}
