using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>Offers a jump in the direction in which the player scrolls a list, until a moment after it rests.</summary>
public sealed class JumpButtons : Component
{
    private const float LeastWay = 60;
    private const float SecondsAtRest = 1.8f;

    public RecyclingList List = null!;
    public SceneObject UpBtn = null!;
    public SceneObject DownBtn = null!;

    private float turn;
    private float last;
    private float rest;

    protected override void OnStart()
    {
        turn = last = List.Offset;
        Show(isUp: false, isDown: false);
    }

    protected override void OnFrame()
    {
        var offset = List.Offset;
        rest = offset == last ? rest + App.Current.Clock.FrameTime : 0;
        if (offset == last && rest > SecondsAtRest) Show(isUp: false, isDown: false);
        if (offset == last) return;

        // The way counts from where the player last turned.
        if ((offset > last) != (last > turn)) turn = last;
        last = offset;
        if (Math.Abs(offset - turn) > LeastWay) Show(isUp: offset < turn && offset > 0, isDown: offset > turn && offset < List.MaxOffset);
    }

    private void Show(bool isUp, bool isDown)
    {
        UpBtn.SetActive(isUp);
        DownBtn.SetActive(isDown);
    }
}
