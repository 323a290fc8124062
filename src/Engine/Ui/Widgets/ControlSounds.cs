namespace Brenvale.Engine;

/// <summary>Passes the names of the sounds that controls make to whoever plays them.</summary>
public sealed class ControlSounds : AppPart
{
    public event Action<string>? Wanted;

    public void Play(string name) => Wanted?.Invoke(name);
}
