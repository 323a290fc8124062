namespace Brenvale.Engine;

/// <summary>The phase of a gesture; an end always follows a start.</summary>
public enum GesturePhase
{
    None = 0,
    Started = 1,
    Updated = 2,
    Ended = 3,
}
