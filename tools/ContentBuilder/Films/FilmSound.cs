/*
 * Mixes the sounds of a film into one track and returns it as the bytes of a sound file. Record
 * takes the elements in turn: it checks the start time, finds the score through ScoreOf, plays it
 * with one shared instrument book and adds the result to the track.
 */
using System.Globalization;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Scores;
using Brenvale.ContentBuilder.Sounds.Studio;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Films;

/// <summary>
/// The sound of a film: effects of the game that begin at given times, as in &lt;sound play="coin" at="1.5"/&gt;.
/// </summary>
internal static class FilmSound
{
    private const float HighestPeak = 0.8f;

    public static string ScoreOf(string contentFolder, Markup sound)
    {
        var score = Path.Combine(contentFolder, "sounds", "Effect", sound["play"] + ".xml");
        return File.Exists(score) ? score : throw new RecipeException(sound.Place, $"there is no sound {sound["play"]}");
    }

    public static byte[] Record(string contentFolder, List<Markup> sounds)
    {
        var book = new InstrumentBook(Cookbook.Open(contentFolder, Path.Combine(contentFolder, InstrumentBook.File)));
        var track = new Recording();
        foreach (var sound in sounds)
        {
            // The invariant culture reads "1.5" alike on machines of any language.
            if (!float.TryParse(sound["at"], CultureInfo.InvariantCulture, out var time) || time < 0)
                throw new RecipeException(sound.Place, "a sound should say when it begins: at=\"1.5\"");

            var score = Cookbook.Open(contentFolder, ScoreOf(contentFolder, sound));
            // The cast drops the fraction of a sample, so a sound begins at a whole sample at or
            // just before its time.
            track.Add(Recorder.Record(ScoreReader.Read(book, score)).Sound, (int)(time * Recording.Rate));
        }

        // Only ever lowers the volume: a peak of 1.6 gives 0.5, while a peak of 0.4 would give 2
        // and is held at 1.
        track.Scale(Math.Min(1, HighestPeak / Loudness.PeakOf(track)));
        return SoundFile.Write(track.Left, track.Right);
    }
}
