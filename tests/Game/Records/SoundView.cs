using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player hears: sounds that have begun, each once, and the music.</summary>
internal sealed class SoundView
{
    /// <summary>Nearly every button plays it.</summary>
    private const string Click = "tap";

    private readonly SortedSet<string> heard = new(StringComparer.Ordinal);
    private string music = "";

    public SoundView(App app) => app.Get<AudioMixer>().Started.Add(Note);

    private static AudioSource? Track => GameManager.Instance.OrNone()?.SoundManager.OrNone()?.MusicBg.OrNone();

    /// <summary>What has begun since the last call.</summary>
    public List<string> Update()
    {
        var now = Track is { IsPlaying: true } track ? track.Clip!.Name : "none";
        List<string> changes = [.. heard];
        if (now != music) changes.Add($"music {now}");
        music = now;
        heard.Clear();
        return changes;
    }

    private void Note(AudioSource source)
    {
        if (source == Track || source.IsMuted) return;

        // The variants of a sound take turns: "pick", "pick2" and so on.
        var name = source.Clip!.Name.TrimEnd([.. "0123456789"]);
        if (name != Click) heard.Add(source.Owner.Get<CharacterAudioController>() is null ? name : $"voice {name}");
    }
}
