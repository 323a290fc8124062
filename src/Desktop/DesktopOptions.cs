/*
 * Turns the command line into one set of values that Program, DesktopRun and FailureReport read
 * afterwards. Read walks the words from left to right and offers each first to TakeSwitch, for
 * options that stand alone, then to Take together with the word that follows. The setters are
 * private, so the values are filled in here alone, and a refused option is reported through Error.
 * A value may already be stored when its option is refused, so the other properties count only
 * while Error is null.
 */
using System.Globalization;
using Brenvale.Game.Enums;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop;

/// <summary>The command-line options.</summary>
public sealed record DesktopOptions
{
    /// <summary>
    /// Nothing ties this text to the parser: a new option needs a line here and a case in
    /// TakeSwitch or Take.
    /// </summary>
    public const string Help = """
        brenvale [options]
          --size 540x960         the window's size in pixels
          --notch PIXELS         keeps panels out of the window's top, as on a phone with a notch
          --show NAME            opens a template or scene instead of the game
          --player STAGE         plays a prepared player: New, FirstCity, Rich or Veteran; kept only in an empty --data folder
          --open STATE           opens the panel of a game state once the player has landed
          --level NAME           plays a level, locked or not, once the player has landed
          --capture FILE.png     saves a picture of the window and ends
          --after SECONDS        when the picture is taken (1)
          --script FILE          plays the commands of a file ("-": of the input) with the real mouse; "help" lists them
          --days N               starts that many days ahead of today, or behind it (-20)
          --seed N               makes a script repeatable: fixed random numbers and date, and with --headless no delay in replies
          --content FOLDER       the built content
          --data FOLDER          where settings and saves are kept
          --server https://HOST  plays on another game server than the one inside the game
          --account NAME         signs in to a social account made up for tests
          --channel NAME         plays as this release channel from now on (hwglobal)
          --headless             runs without a window
          --debug                shows changed content at once, and developer tools
          --help                 shows this
        """;

    /// <summary>
    /// The bound for --days in both directions, itself included: 3650 and -3650 pass, 3651 does
    /// not.
    /// </summary>
    private const int MostDays = 3650;

    public int Width { get; private set; } = 540;

    public int Height { get; private set; } = 960;

    /// <summary>True when the player has asked for that size.</summary>
    public bool HasSize { get; private set; }

    public int Notch { get; private set; }

    public string? Show { get; private set; }

    public PlayerStage? Player { get; private set; }

    public GameState? Open { get; private set; }

    public PuzzleName? Level { get; private set; }

    public string? Capture { get; private set; }

    /// <summary>
    /// Counted in seconds from the moment DesktopRun finds the game ready, which for a prepared
    /// player is after the landing.
    /// </summary>
    public float After { get; private set; } = 1;

    public string? Script { get; private set; }

    /// <summary>
    /// Fractions are allowed: 0.5 moves the clock by twelve hours.
    /// </summary>
    public double Days { get; private set; }

    public int? Seed { get; private set; }

    public string? Content { get; private set; }

    /// <summary>
    /// Null lets Program choose: the usual folder, or none when a picture or a prepared player is
    /// asked for.
    /// </summary>
    public string? Data { get; private set; }

    public Uri? Server { get; private set; }

    public string? Account { get; private set; }

    public string? Channel { get; private set; }

    public bool IsHeadless { get; private set; }

    public bool IsDebug { get; private set; }

    public bool WantsHelp { get; private set; }

    /// <summary>The error message for invalid options.</summary>
    public string? Error { get; private set; }

    /// <summary>
    /// Stops at the first word it can't use, so a --help behind that word is not seen. An option
    /// given twice keeps its last value.
    /// </summary>
    public static DesktopOptions Read(ReadOnlySpan<string> words)
    {
        var options = new DesktopOptions();
        for (var i = 0; i < words.Length && options.Error is null; i++)
        {
            if (options.TakeSwitch(words[i])) continue;
            options.Error = i + 1 == words.Length || !options.Take(words[i], words[i + 1]) ? $"Cannot understand {words[i]}." : null;
            // Steps over the value: in "--days 3 --debug" the index goes from 0 to 2.
            i++;
        }

        // Checked after the loop, since --data and --server may stand behind --player.
        if (options.Player is not null && (options.Server is not null || IsInUse(options.Data)))
        {
            // An error from the loop is kept, as it names the word that has to be changed.
            options.Error ??= "A prepared player needs an empty data folder and the server inside the game.";
        }

        return options;
    }

    /// <summary>
    /// A folder that is null or doesn't exist counts as empty. The entries are listed lazily, so
    /// the first one settles it.
    /// </summary>
    private static bool IsInUse(string? folder) => Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any();

    private bool TakeSwitch(string name)
    {
        switch (name)
        {
            // The assignment yields true, which tells Read that the word is used up and takes no
            // value.
            case "--headless": return IsHeadless = true;
            case "--debug": return IsDebug = true;
            case "--help": return WantsHelp = true;
            default: return false;
        }
    }

    private bool Take(string name, string value)
    {
        switch (name)
        {
            case "--size": return TakeSize(value);
            // A word that is no number leaves Notch at 0; a negative number is stored but refused.
            case "--notch": return int.TryParse(value, CultureInfo.InvariantCulture, out var pixels) && (Notch = pixels) >= 0;
            case "--show": Show = value; return true;
            case "--player": return (Player = Named<PlayerStage>(value)) is not null;
            case "--open": return (Open = Named<GameState>(value)) is not null;
            case "--level": return (Level = Named<PuzzleName>(value)) is not null;
            case "--capture": Capture = value; return true;
            case "--script": Script = value; return value == "-" || File.Exists(value);
            case "--seed": return (Seed = int.TryParse(value, CultureInfo.InvariantCulture, out var seed) ? seed : null) is not null;
            case "--content": Content = value; return true;
            case "--data": Data = value; return true;
            case "--account": Account = value; return true;
            case "--channel": Channel = value; return true;
            case "--server":
                Server = Uri.TryCreate(value, UriKind.Absolute, out var address) && ServerHosts.IsAllowed(address) ? address : null;
                return Server is not null;
            case "--days":
                // NaN fails both comparisons below, so a word that is no number is refused like
                // one out of range. The invariant culture reads "1.5" alike under all system
                // languages.
                Days = double.TryParse(value, CultureInfo.InvariantCulture, out var days) ? days : double.NaN;
                return Days is >= -MostDays and <= MostDays;
            case "--after":
                After = float.TryParse(value, CultureInfo.InvariantCulture, out var seconds) ? seconds : -1;
                return After >= 0;
            default: return false;
        }
    }

    /// <summary>
    /// The parser also takes numbers, even those without a member, which is why IsDefined has to
    /// follow. Case is ignored: "firstcity" gives FirstCity.
    /// </summary>
    private static T? Named<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, ignoreCase: true, out var value) && Enum.IsDefined(value) ? value : null;

    private bool TakeSize(string value)
    {
        var parts = value.Split('x');
        if (parts.Length != 2 || !int.TryParse(parts[0], out var width) || !int.TryParse(parts[1], out var height)) return false;
        (Width, Height, HasSize) = (width, height, true);
        // The range is checked after storing: "0x960" sets Width to 0, and only the false returned
        // here makes Read report it.
        return width is > 0 and <= 8192 && height is > 0 and <= 8192;
    }
}
