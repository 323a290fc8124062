namespace Brenvale.Game.Ui;

/// <summary>Counts whole notches of the mouse wheel; trackpads send them in small parts.</summary>
internal struct WheelNotches
{
    private float rest;

    public int Take(float turned)
    {
        rest += turned;
        var whole = (int)rest;
        rest -= whole;
        return whole;
    }
}
