using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player hears: sounds that have begun, each once, and the music.</summary>
internal sealed class SoundView
{
    /// <summary>Nearly every button plays it.</summary>
    private const string Click = "tap";

    private readonly bool tellsVariants;
    private readonly List<string> heard = [];
    private string music = "";

    /// <param name="app">The game that is heard.</param>
    /// <param name="tellsVariants">Whether the variants of a sound are told apart, in the order in which they came.</param>
    public SoundView(App app, bool tellsVariants)
    {
        this.tellsVariants = tellsVariants;
        app.Get<AudioMixer>().Started.Add(Note);
    }

    private static AudioSource? Track => GameManager.Instance.OrNone()?.SoundManager.OrNone()?.MusicBg.OrNone();

    /// <summary>What has begun since the last call.</summary>
    public List<string> Update()
    {
        var now = Track is { IsPlaying: true } track ? track.Clip!.Name : "none";
        List<string> changes = tellsVariants ? [.. heard] : [.. heard.Order(StringComparer.Ordinal)];
        if (now != music) changes.Add($"music {now}");
        music = now;
        heard.Clear();
        return changes;
    }

    private void Note(AudioSource source)
    {
        if (source == Track || source.IsMuted) return;

        // The variants of a sound take turns: "pick", "pick2" and so on.
        var (clip, name) = (source.Clip!.Name, source.Clip.Name.TrimEnd([.. "0123456789"]));
        if (name == Click) return;
        var sound = source.Owner.Get<CharacterAudioController>() is not null ? $"voice {name}" : tellsVariants ? clip : name;
        if (!heard.Contains(sound)) heard.Add(sound);
    }
}
