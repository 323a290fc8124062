/*
 * Lists loaded textures and the animators, meshes and audio clips in the world, with a size in
 * megabytes for each. InitSingleton schedules Measure, which takes a whole snapshot. The method
 * for each kind gathers its items and hands them to Report together with a function that gives the
 * size of one.
 */
using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Writes into the log, once a minute, how much memory pictures, models and animations take.</summary>
public sealed class MemoryMonitor : InnerMonoSingleton<MemoryMonitor>
{
    private const float SecondsBetween = 60;
    /// <summary>
    /// A float, so that dividing whole bytes keeps the fraction: 500,000 bytes are logged as 0.5.
    /// </summary>
    private const float BytesAMegabyte = 1_000_000;

    public bool TEMP_DEBUG = true;

    public void GetMemorySnapShot()
    {
        GetTextureMemory();
        GetAnimatorMemory();
        GetMeshMemory();
        GetAudioMemory();
    }

    public void GetTextureMemory()
    {
        var assets = App.Current.Get<AssetStore>();
        // A texture can turn up by itself and again through each of its sprites; Report drops the
        // repeats by name.
        var textures = assets.Loaded<Texture>().Concat(assets.Loaded<Sprite>().Select(sprite => sprite.Texture));
        // Counts four bytes a pixel: 1024 by 1024 gives 4,194,304 bytes, about 4.19 in the log.
        Report("Texture", textures, texture => texture.Width * texture.Height * Unsafe.SizeOf<uint>());
    }

    public void GetAnimatorMemory() => Report(
        "Animator",
        App.Current.World.FindComponents<Animator>(withInactive: true),
        animator => animator.Clips.SelectMany(clip => clip.Tracks).Sum(track => track.Keys.Length * sizeof(char)));

    public void GetMeshMemory() => Report(
        "Mesh",
        App.Current.World.FindComponents<SolidRenderer>(withInactive: true).Select(renderer => renderer.Mesh).OfType<Mesh>(),
        mesh => mesh.MemorySize);

    public void GetAudioMemory() => Report(
        "Audio",
        App.Current.World.FindComponents<AudioSource>(withInactive: true).Select(source => source.Clip.OrNone()).OfType<AudioClip>(),
        clip => clip.MemorySize);

    protected override void InitSingleton() => CallLater(Measure, SecondsBetween, SecondsBetween);

    /// <summary>Things that share a name count once.</summary>
    private static void Report<T>(string kind, IEnumerable<T> items, Func<T, int> sizeOf)
        where T : EngineObject
    {
        foreach (var item in items.DistinctBy(item => item.Name)) Log.Info($"{kind}: {item.Name}: Memory: {sizeOf(item) / BytesAMegabyte}");
    }

    private void Measure()
    {
        // Asked at each run, so the flag can be switched while the timer goes on.
        if (TEMP_DEBUG) GetMemorySnapShot();
    }
}
