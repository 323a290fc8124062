namespace Brenvale.Engine;

/// <summary>The steps of one frame, in their order.</summary>
public enum FramePhase
{
    /// <summary>Answers of loads, requests and other threads come in.</summary>
    Arrivals,

    /// <summary>Pointer events of the UI, then gestures.</summary>
    Input,

    /// <summary>Starts that are due, frame steps, delayed calls, routines.</summary>
    Steps,

    /// <summary>Tweens, animators and their clip events.</summary>
    Animation,

    /// <summary>Late steps, which see everything else moved.</summary>
    LateSteps,

    /// <summary>Layout groups and fitters settle.</summary>
    Layout,

    /// <summary>Cameras and canvases are drawn.</summary>
    Draw,

    /// <summary>Routines that wait for the end of the frame, then ordinary destroys.</summary>
    End,
}
