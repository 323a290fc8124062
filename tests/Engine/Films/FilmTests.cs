/*
 * Gives films to a FilmPlayer and checks the order of their frames, when they end and how damage
 * is reported. Setting Clip starts a film, app.Run and app.Frames move it on, and the Ended and
 * Failed events tell the tests what became of it.
 */
namespace Brenvale.Engine.Tests.Films;

public sealed class FilmTests : IDisposable
{
    // A red, a green and a blue frame, each shown for a tenth of a second.
    private const string Colors =
        "UklGRq4AAABXRUJQVlA4WAoAAAACAAAAAQAAAQAAQU5JTQYAAAAAAAAAAQBBTk1GJgAAAAAAAAAAAAEAAAEAAGQAAAJWUDhMDQAAAC8BQAAAKE"
        + "D/C9D/AgAAQU5NRiYAAAAAAAAAAAABAAABAABkAAACVlA4TA0AAAAvAUAAAOh/AQrQ/wIAAEFOTUYmAAAAAAAAAAAAAQAAAQAAZAAAAlZQOEwN"
        + "AAAALwFAAAAoQAH63/8CAAA=";

    private readonly App app = new();
    /// <summary>
    /// Fields are set in the order they are written, so the app exists before this object is made.
    /// </summary>
    private readonly FilmPlayer player = new SceneObject("Screen").Add<FilmPlayer>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void EachFilmBeginsAtItsStart()
    {
        var ends = 0;
        player.Ended.Add(_ => ends++);
        for (var film = 1; film <= 3; film++)
        {
            Show();
            Assert.Null(player.Picture);
            // The three frames last 0.3 seconds: at 0.25 the film still runs, at 0.45 it has ended
            // once more.
            app.Run(0.25f);
            Assert.Equal(film - 1, ends);
            app.Run(0.2f);
            Assert.Equal(film, ends);
        }
    }

    [Fact]
    public void ItsFramesAreSeenOneAfterTheOther()
    {
        app.Get<Lockstep>().IsOn = true;
        app.Get<AssetStore>().IsShown = true;
        Show();
        // One frame passes before the first look, as the loop needs a picture to be there.
        app.Frames();
        List<string> seen = [];
        for (var frame = 0; frame < 30; frame++)
        {
            app.Frames();
            seen.Add(Convert.ToHexString(player.Picture!.Pixels!.AsSpan(0, 3)));
        }

        // Distinct keeps the order of first appearance, so this checks the sequence as well as the
        // colors.
        Assert.Equal(["FF0000", "00FF00", "0000FF"], seen.Distinct());
        Assert.InRange(seen.Count(color => color == "00FF00"), 5, 7);
    }

    [Fact]
    public void ADamagedFilmIsReportedOnce()
    {
        var reports = new List<string>();
        player.Failed.Add((_, problem) => reports.Add(problem));
        player.Clip = new Film([1, 2, 3]) { Name = "Gift" };
        // The damaged clip stays in place over several frames, yet must be reported once.
        app.Frames(3);
        Assert.Contains("Gift", Assert.Single(reports));
    }

    [Fact]
    public void AFilmWithADamagedFrameStopsThere()
    {
        app.Get<Lockstep>().IsOn = true;
        app.Get<AssetStore>().IsShown = true;
        var reports = new List<string>();
        player.Failed.Add((_, problem) => reports.Add(problem));
        var film = Convert.FromBase64String(Colors);
        // The end of the file belongs to the last frame, so the first two stay whole.
        film.AsSpan(film.Length - 12).Clear();
        player.Clip = new Film(film) { Name = "Gift" };
        // At 0.15 seconds the second frame is on and nothing is wrong yet; the next 0.3 reach the
        // damaged third.
        app.Run(0.15f);
        Assert.Empty(reports);
        app.Run(0.3f);
        Assert.Contains("Gift", Assert.Single(reports));
    }

    private void Show() => player.Clip = new Film(Convert.FromBase64String(Colors));
}
