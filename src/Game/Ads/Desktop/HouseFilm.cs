using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Ads;

/// <summary>Plays one of the house films from the moment in which its object is switched on, with its sound effects.</summary>
public sealed class HouseFilm : Component
{
    /// <summary>The name of the recipe in <c>content/films</c>.</summary>
    public string Clip = "";

    /// <summary>The second at which each of <see cref="Sounds"/> is played.</summary>
    public List<float> SoundTimes = [];

    public List<string> Sounds = [];

    /// <summary>Lies over the poster, which stays in sight when the film is not to be had.</summary>
    public RawImage Picture = null!;

    private FilmPlayer player = null!;
    private float time;
    private int soundsPlayed;

    protected override void OnStart()
    {
        player = Owner.Add<FilmPlayer>();
        BrenAssetBundleManager.LoadAssetVideo(Clip, player);
    }

    protected override void OnFrame()
    {
        if (player.Picture is null) return;
        Picture.Texture = player.Picture;
        Picture.Owner.SetActive(true);
        time += App.Current.Clock.UnscaledFrameTime;
        for (; soundsPlayed < Sounds.Count && SoundTimes[soundsPlayed] <= time; soundsPlayed++)
            GameManager.Instance?.SoundManager.OrNone()?.PlaySoundEffect(Sounds[soundsPlayed], 1);
    }

    protected override void OnDestroyed()
    {
        if (player != null) BrenAssetBundleManager.UnloadAssetBundle(Clip, false);
    }
}
