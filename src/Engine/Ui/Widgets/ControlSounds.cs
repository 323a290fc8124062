namespace Brenvale.Engine;

/// <summary>Raises the names of the sounds that controls want played.</summary>
public sealed class ControlSounds : AppPart
{
    public event Action<string>? Wanted;

    public void Play(string name) => Wanted?.Invoke(name);
}
