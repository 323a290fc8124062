/*
 * Brings a prepared player into a level, unlocks two characters and enters the show with one of
 * them. The benchmarks then share this running app: one runs plain frames as the baseline, one
 * slides to the right, and one loads a character directly, without running frames. Cleanup
 * disposes the app before it deletes the data folder.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Benchmarks.Home;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Enums;
using Brenvale.Game.Framework;

namespace Brenvale.Benchmarks.Characters;

/// <summary>A slide in the show, and the loading of a neighbour that its last frame adds (at most 16 ms), beside a steady frame.</summary>
[InProcess]
public class CharacterShow
{
    private readonly string data = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName;
    private App app = null!;

    [GlobalSetup]
    public void Start()
    {
        var options = new AppOptions { ContentFolder = HomeScreens.ContentFolder(), DataFolder = data };
        PreparedPlayers.Create(PlayerStage.FirstCity, options);
        app = new App(options);
        app.Get<LocalServer>().Start();
        GameStart.Open(app);
        app.RunUntil(() => PreparedPlayers.HasLanded, 60);
        // Having landed is not enough: the show is opened only once a scene whose name starts with
        // "Level" is active.
        app.RunUntil(() => app.Get<Scenes>().Active.StartsWith("Level", StringComparison.Ordinal));
        AssetProvider.Instance.UseSimulatedPath = true;
        CharactorDataManager.Instance.UnLockCharactorById((int)CharacterEnum.LILI);
        CharactorDataManager.Instance.UnLockCharactorById((int)CharacterEnum.ALICE);
        CharactorShowManager.Instance.ShowCharctor(CharacterEnum.LILI);
        // Without this wait the first measured frames would still include entering the show.
        app.RunUntil(() => CharactorShowManager.Instance.IsEnterScene);
    }

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Benchmark(Baseline = true)]
    public void SteadyFrame() => app.Frames();

    [Benchmark]
    public void WholeSlide()
    {
        CharactorShowManager.Instance.MoveRightCharactor();
        // The move only starts the slide; these 0.55 seconds of frames play it, so the result is
        // the cost of them all, not of one frame.
        app.Run(0.55f);
    }

    /// <summary>
    /// The callback destroys the copy it makes, then unloads the bundle and unused resources, so
    /// that the next call has to load again. This clearing up is part of what the callback costs.
    /// </summary>
    [Benchmark]
    public void LoadNeighbour() => CharacterLoadManager.Instance.LoadCharacterFromDisk(CharacterEnum.PETRA, (character, template) =>
    {
        template!.Copy().DestroyNow();
        BrenAssetBundleManager.UnloadAssetBundle(character.ToString());
        Resources.UnloadUnused();
    });
}
