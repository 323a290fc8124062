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
    public static int Run(string[] args)
    {
        if (args.Length < 3)
        {
            Console.WriteLine("listen SCORE SOUND.wav");
            return 1;
        }

        try
        {
            var score = Path.GetFullPath(args[1]);
            var content = score[..(score.LastIndexOf("/content/", StringComparison.Ordinal) + "/content".Length)];
            var book = new InstrumentBook(Cookbook.Open(content, Path.Combine(content, InstrumentBook.File)));
            var take = Recorder.Record(ScoreReader.Read(book, Cookbook.Open(content, score)));
            Write(take.Sound, args[2]);
            var seconds = (double)take.Sound.Length / Recording.Rate;
            Console.WriteLine(
                $"{args[2]}: {seconds:0.00} s, loudness {Loudness.Of(take.Sound, 0.2):0.0} dB, peak {Loudness.PeakOf(take.Sound):0.00}");
            return 0;
        }
        catch (RecipeException error)
        {
            Console.WriteLine(error.ToProblem());
            return 1;
        }
    }

    private static void Write(Recording sound, string path)
    {
        var stereo = new float[sound.Length * 2];
        for (var i = 0; i < sound.Length; i++) (stereo[2 * i], stereo[2 * i + 1]) = (sound.Left[i], sound.Right[i]);
        WaveFile.Write(path, stereo);
    }
}
