namespace Brenvale.Engine;

/// <summary>
/// A button or key between two frames. A press that ended before anybody looked still counts for one frame.
/// </summary>
internal struct ButtonMemory
{
    private bool wasPressed;
    private bool isDown;

    public void See(bool isDownNow)
    {
        wasPressed |= isDownNow && !isDown;
        isDown = isDownNow;
    }

    public bool Take()
    {
        var answer = isDown || wasPressed;
        wasPressed = false;
        return answer;
    }
}
