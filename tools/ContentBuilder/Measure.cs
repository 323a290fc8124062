/*
 * Prints a table with one row of loudness figures per file. Scores are rendered through
 * Listen.Play and other files are read as 16-bit stereo waves, so that both reach Print as a
 * Recording. The first file that fails ends the run with exit code 1, after the rows before it
 * have been printed.
 */
using System.Runtime.InteropServices;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds;
using Brenvale.ContentBuilder.Sounds.Studio;

namespace Brenvale.ContentBuilder;

/// <summary>Prints how loud scores and recordings are, for whoever changes a sound: measure content/sounds/music/*.xml level.wav.</summary>
internal static class Measure
{
    /// <summary>
    /// The spans, in seconds, over which the loudest and the quietest passage are sought. The
    /// table's heading names the 3 as well, so the two must change together.
    /// </summary>
    private const double Moment = 0.2;
    private const double Stretch = 3;
    private const int HeaderSize = 44;

    public static int Run(IEnumerable<string> files)
    {
        Console.WriteLine("                        seconds  average  loudest  quietest 3 s  peak  bass");
        foreach (var file in files)
        {
            try
            {
                var isScore = file.EndsWith(".xml", StringComparison.Ordinal);
                Print(Path.GetFileNameWithoutExtension(file), isScore ? Listen.Play(file) : Read(file));
            }
            catch (Exception error) when (error is RecipeException or IOException)
            {
                Console.WriteLine((error as RecipeException)?.ToProblem().ToString() ?? error.Message);
                return 1;
            }
        }

        return 0;
    }

    private static void Print(string name, Recording sound)
    {
        var heard = new Loudness(sound);
        Console.WriteLine(
            $"{name,-24}{(double)sound.Length / Recording.Rate,7:0.0}  {heard.Average,7:0.0}  {heard.Loudest(Moment),7:0.0}  "
            + $"{heard.Quietest(Stretch),12:0.0}  {Loudness.PeakOf(sound),4:0.00}  {Loudness.BassIn(sound),4:0%}");
    }

    /// <summary>Reads what "listen" and a script's "record" have written.</summary>
    private static Recording Read(string file)
    {
        // Everything after the first 44 bytes is taken as samples; the header itself isn't looked
        // at, so rate and format must already fit.
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(HeaderSize));
        var sound = new Recording();
        sound.Resize(samples.Length / 2);
        // Samples come in pairs, left first, and are scaled so that 32767 becomes 1.
        for (var i = 0; i < sound.Length; i++)
            (sound.Left[i], sound.Right[i]) = (samples[2 * i] / (float)short.MaxValue, samples[2 * i + 1] / (float)short.MaxValue);
        return sound;
    }
}
