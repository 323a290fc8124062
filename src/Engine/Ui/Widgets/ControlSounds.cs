namespace Brenvale.Engine;

/// <summary>Raises the names of the sounds that controls want played.</summary>
public sealed class ControlSounds : AppPart
{
    public Signal<string> Wanted { get; } = new();

    public void Play(string name) => Wanted.Raise(name);
}
