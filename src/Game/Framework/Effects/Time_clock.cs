using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Turns the hands of a clock to the player's time.</summary>
public sealed class Time_clock : Component
{
    private const int DegreesAnHour = 30;
    private const int DegreesAMinute = 6;

    /// <summary>The second hand.</summary>
    public SceneObject? Miao;

    /// <summary>The minute hand.</summary>
    public SceneObject? Fen;

    /// <summary>The hour hand.</summary>
    public SceneObject? Shi;

    protected override void OnFrame()
    {
        var now = App.Current.Clock.Now;
        Turn(Miao, now.Second * DegreesAMinute);
        Turn(Fen, now.Minute * DegreesAMinute);
        Turn(Shi, now.Hour * DegreesAnHour + now.Minute * DegreesAMinute / 12);
    }

    private static void Turn(SceneObject? hand, int clockwise)
    {
        if (hand != null) hand.LocalAngles = new Vector3(0, 0, -clockwise);
    }
}
