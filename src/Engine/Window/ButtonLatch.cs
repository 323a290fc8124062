namespace Brenvale.Engine;

/// <summary>
/// A button or key between two frames. Every press counts for a frame of its own, also one that ended before anybody looked.
/// </summary>
public struct ButtonLatch
{
    private int presses;
    private bool isDown;
    private bool isHeard;
    private bool isLate;
    private bool answer;

    /// <param name="isDownNow">How the button stands.</param>
    /// <param name="isHeardNow">
    /// A press was reported. The report may come before the button is seen down, so it counts only if that is not seen the next
    /// time either.
    /// </param>
    public void See(bool isDownNow, bool isHeardNow)
    {
        // A window manager may pass a press on late, when its report has counted already.
        if (!isDown && (isHeard || (isDownNow && (isHeardNow || !isLate)))) presses++;
        isLate = (isHeard || isLate) && !isDownNow;
        isHeard = isHeardNow && !isDown && !isDownNow;
        isDown = isDownNow;
    }

    /// <summary>True while it is down, for the frame that asks.</summary>
    public bool Take()
    {
        // Between two presses the game must see the button up.
        var isNext = presses > 0 && !answer;
        answer = isNext || (presses == 0 && isDown);
        if (isNext) presses--;
        // Once the game has seen the button up, the next time it is down is another press.
        if (!answer) isLate = false;
        return answer;
    }
}
