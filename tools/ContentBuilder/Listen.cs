/*
 * Renders each variant of a score, joins them into one recording, writes that as a stereo wave
 * file and then prints its loudness. Run is the command and returns its exit code, while Play is
 * also called by Measure, which needs the sound without a file.
 */
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Scores;
using Brenvale.ContentBuilder.Sounds.Studio;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder;

/// <summary>Plays a score into a file that any player opens, for whoever writes it: listen content/sounds/Effect/pin.xml out.wav.</summary>
internal static class Listen
{
    /// <summary>
    /// The score is args[1] and the target args[2], hence at least three arguments. A mistake in a
    /// recipe is printed and gives 1.
    /// </summary>
    public static int Run(string[] args)
    {
        if (args.Length < 3)
        {
            Console.WriteLine("listen SCORE SOUND.wav");
            return 1;
        }

        try
        {
            Write(Play(args[1]), args[2]);
            return Measure.Run([args[2]]);
        }
        catch (RecipeException error)
        {
            Console.WriteLine(error.ToProblem());
            return 1;
        }
    }

    /// <summary>All variants of a short sound, one after another.</summary>
    public static Recording Play(string file)
    {
        var path = Path.GetFullPath(file);
        var content = ContentFolder.Above(path);
        var book = new InstrumentBook(Cookbook.Open(content, Path.Combine(content, InstrumentBook.File)));
        var score = Cookbook.Open(content, path);
        var all = new Recording();
        // The length so far is where the next variant starts, so it has to be read before that
        // variant is added.
        for (var variant = 0; variant < ScoreReader.VariantsIn(score); variant++)
            all.Add(Recorder.Record(ScoreReader.Read(book, score, variant)).Sound, all.Length);
        return all;
    }

    private static void Write(Recording sound, string path)
    {
        var stereo = new float[sound.Length * 2];
        // Left and right take turns: sample 3 goes to places 6 and 7.
        for (var i = 0; i < sound.Length; i++) (stereo[2 * i], stereo[2 * i + 1]) = (sound.Left[i], sound.Right[i]);
        WaveFile.Write(path, stereo);
    }
}
