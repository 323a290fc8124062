namespace Brenvale.Game.Player;

/// <summary>The saved view of the own world: a local position and a rotation in the world.</summary>
public sealed class PlayerWorldCustomSetting
{
    public float p_X;
    public float p_Y;
    public float p_Z;
    public float r_X;
    public float r_Y;
    public float r_Z;
    public float r_W;

    /// <summary>1 when a view is saved.</summary>
    public int initState;
}
