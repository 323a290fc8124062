using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Turns the hands of a clock to the player's time.</summary>
public sealed class Time_clock : Component
{
    private const int DegreesAnHour = 30;
    private const int DegreesAMinute = 6;

    /// <summary>The second hand.</summary>
    public SceneObject? miao;

    /// <summary>The minute hand.</summary>
    public SceneObject? fen;

    /// <summary>The hour hand.</summary>
    public SceneObject? shi;

    protected override void OnFrame()
    {
        var now = App.Current.Clock.Now;
        Turn(miao, now.Second * DegreesAMinute);
        Turn(fen, now.Minute * DegreesAMinute);
        Turn(shi, now.Hour * DegreesAnHour + now.Minute * DegreesAMinute / 12);
    }

    private static void Turn(SceneObject? hand, int clockwise)
    {
        if (hand != null) hand.LocalAngles = new Vector3(0, 0, -clockwise);
    }
}
