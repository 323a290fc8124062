/*
 * Shows a countdown, records with the profiler during a second one, then names the file and
 * removes itself. BeginRecord creates a kept object with a canvas and this component; OnStart adds
 * the label, and Record runs the steps in order.
 */
using System.Collections;
using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Measures five seconds of the game into a file, after a countdown that leaves time to bring it where it is slow.</summary>
public sealed class ProfilerUtils : Component
{
    private const string HolderName = "#Profiler#";
    private const int Seconds = 5;
    private const float SecondsToRead = 10;
    private const int InFront = short.MaxValue;
    private Text label = null!;

    /// <summary>Does nothing while a recording is under way.</summary>
    public static void BeginRecord()
    {
        // The component itself marks a recording as under way, and it stays until the file name
        // has been shown for its ten seconds.
        if (App.Current.World.FindComponent<ProfilerUtils>() is not null) return;
        var holder = new SceneObject(HolderName) { IsKept = true };
        holder.Add<Canvas>().Order = InFront;
        holder.Add<ProfilerUtils>();
    }

    protected override void OnStart()
    {
        label = new SceneObject("Info", Owner).Add<Text>();
        // The label fills the canvas and would otherwise catch the clicks meant for the game.
        label.TakesHits = false;
        label.FontSize = 50;
        label.Rect!.Fill();
        StartRoutine(Record());
    }

    private IEnumerator Record()
    {
        yield return CountDown("<color=blue>{0}s后开始保存Profiler日志</color>");

        var time = App.Current.Clock.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        var file = Path.Combine(QPUtils.PersistentDataPath, $"profiler_{time}.log");
        var profiler = App.Current.Get<Profiler>();
        profiler.Start(file);
        // This countdown is the measured time itself: the profiler runs while it waits.
        yield return CountDown("<color=red>{0}s后结束保存Profiler日志</color>");

        profiler.Stop();
        label.Text = "保存完毕:" + file;
        yield return Wait.RealSeconds(SecondsToRead);
        Owner.Destroy();
    }

    private IEnumerator CountDown(string text)
    {
        // Shows 5, 4, 3, 2 and 1 for a second each, and ends without showing 0.
        for (var left = Seconds; left > 0; left--)
        {
            label.Text = string.Format(CultureInfo.InvariantCulture, text, left);
            yield return Wait.RealSeconds(1);
        }
    }
}
