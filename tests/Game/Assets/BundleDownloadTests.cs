/*
 * Follows level bundles from the server into the device's cache, and from there to being opened,
 * closed and deleted. The tests damage or remove files on either side, served or cached, and then
 * check the records, the files on disk and the open bundles, which can disagree. Names without
 * "level", such as "ltb", hold pictures, while "levelltb" holds the scene. Downloads and loads
 * finish while the app runs, so a test advances it before it looks at the outcome.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using static Brenvale.Game.Tests.Assets.BundleDevice;

namespace Brenvale.Game.Tests.Assets;

public sealed class BundleDownloadTests : IDisposable
{
    private readonly BundleDevice device = new();

    /// <summary>
    /// Damage turns these words into changes of a file. "missing" stands apart, as it leaves no
    /// content that could be judged damaged.
    /// </summary>
    public static TheoryData<string> Damages => ["missing", "cut off", "changed", "no bundle"];

    public void Dispose() => device.Dispose();

    [Fact]
    public void ALevelComesBundleByBundleAndIsThereAfterARestart()
    {
        List<(float Figure, string Bundle)> reports = [];
        // Each report is paired with the bundle in progress at that moment. Single also demands
        // that exactly one is in progress.
        AssetProvider.DownloadProgressed.Add((figure, _) =>
            reports.Add((figure, AssetProvider.Instance.BundleStorage.LevelInProgress().Single())));
        device.App.Get<Device>().IsCutOff = true;
        // Without a network the failure names no level.
        Assert.Equal("failed None", device.Download());
        Assert.False(AssetProvider.IsLevelDownloaded(Level));

        device.App.Get<Device>().IsCutOff = false;
        Assert.Equal("done LTB", device.Download());
        Assert.Equal(LevelBundles, reports.Select(report => report.Bundle).Distinct());
        // Four bundles make a quarter each. GroupBy keeps the order of first appearance, so the
        // last figures per bundle run 0.25, 0.5, 0.75 and 1.
        Assert.Equal([0.25f, 0.5f, 0.75f, 1], reports.GroupBy(report => report.Bundle).Select(same => same.Last().Figure));
        // Downloading a bundle doesn't leave it open.
        Assert.DoesNotContain(LevelBundles, AssetBundleManager.Instance.IsOpen);

        device.Restart();
        Assert.True(AssetProvider.IsLevelDownloaded(Level));
        // False means that there was nothing to start, since the level's record survived the
        // restart.
        Assert.False(AssetProvider.Instance.DownLoadLevel(Level));
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void ABadDownloadFailsOnceIsNotKeptAndTheNextTryGoesOnFromThere(string damage)
    {
        // The third of four bundles is the bad one, so the two before it are kept and "levelltb"
        // isn't there yet.
        Damage(device.ServedFile("ltb_0"), damage);
        Assert.Equal("failed LTB", device.Download());
        // A file that the server lacks is a failure but not damage. The other three cases deliver
        // content that doesn't pass.
        Assert.Equal(damage != "missing", AssetBundleManager.Instance.IsContentDamaged);
        Assert.Equal(["ltb", "ltb_gray"], LevelBundles.Where(AssetProvider.IsLevelDownloaded));
        Assert.Equal(["ltb", "ltb_gray"], LevelBundles.Where(DatabaseAssetBundle.BundleExist));

        Assert.Empty(AssetProvider.Instance.BundleStorage.LevelInProgress());

        // The next failure has another reason.
        File.Delete(device.ServedFile("ltb_0"));
        // The tuple is evaluated from left to right, so the flag is read after the new download.
        // It must fall back to false even where the first failure had set it.
        Assert.Equal(("failed LTB", false), (device.Download(), AssetBundleManager.Instance.IsContentDamaged));

        device.Publish("ltb_0");
        // With the served "ltb" gone, the next try can succeed only if it leaves the bundles it
        // already has alone.
        File.Delete(device.ServedFile("ltb"));
        Assert.Equal("done LTB", device.Download());
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void ADamagedFileInTheCacheIsFetchedAgainOrNoLongerCounts(string damage)
    {
        device.Download();
        Damage(DatabaseAssetBundle.GetPathAssetBundle("ltb"), damage);
        // The reading ahead meets the damaged file while the server still has a good one, so the
        // card can be loaded afterwards.
        AssetBundleManager.Instance.ReadAhead("ltb");
        device.App.RunUntilIdle();
        Assert.NotNull(device.LoadCard());

        // Closing the bundle forces the next load back to the file instead of the copy that is
        // open.
        BrenAssetBundleManager.UnloadAssetBundle("ltb");
        Damage(DatabaseAssetBundle.GetPathAssetBundle("ltb"), damage);
        File.Delete(device.ServedFile("ltb"));
        Assert.Null(device.LoadCard());
        // With nothing to replace the damaged file, the load answers null and the record is
        // withdrawn too.
        Assert.False(AssetProvider.IsLevelDownloaded("ltb"));
    }

    [Fact]
    public void ACachedFileWithoutARecordCountsAsDownloadedOnceItOpens()
    {
        device.Download();
        // This takes back the record and leaves the file in the cache. Opening the file then
        // restores the record.
        AssetProvider.Instance.SetLevelNoDownload("ltb");
        Assert.NotNull(device.LoadCard());
        Assert.True(AssetProvider.IsLevelDownloaded("ltb"));
    }

    [Fact]
    public void ABundleOfAnotherVersionIsFetchedAnew()
    {
        device.Download();
        // Storing the record after lowering the version writes a number one below the catalogue's.
        // The restarted app compares the two and drops both the record and the file.
        AssetProvider.Instance.BundleStorage.Find("levelltb")!.Version--;
        AssetProvider.Instance.SetLevelDownLoaded("levelltb");
        device.Restart();
        Assert.Equal((false, false), (AssetProvider.IsLevelDownloaded(Level), DatabaseAssetBundle.BundleExist("levelltb")));
        Assert.Equal("done LTB", device.Download());
    }

    [Fact]
    public void TheInstalledBundlesNeedNoServerAndComeBackWhenTheyAreLost()
    {
        Assert.True(AssetProvider.IsLevelDownloaded(PuzzleName.Windmill));
        // Installed bundles are copied into the cache, and the start brings back one that is
        // missing. The check uses "BG5", as case doesn't matter in names.
        DatabaseAssetBundle.DeleteBundle("bg5");
        device.Restart();
        Assert.True(DatabaseAssetBundle.BundleExist("BG5"));
        Damage(DatabaseAssetBundle.GetPathAssetBundle("levelwindmill"), "changed");
        // No frame is run here, so the bundle has to come from the installation within the call.
        Assert.NotNull(AssetBundleManager.Instance.LoadAssetBundleFromLocalFile("levelwindmill"));
    }

    [Fact]
    public void AnotherEditionOfTheGameBringsItsOwnBundles()
    {
        var file = DatabaseAssetBundle.GetPathAssetBundle("bg5");
        var installed = File.ReadAllBytes(file);
        File.WriteAllText(file, "of the edition before");
        device.Restart();
        // A plain restart keeps the altered file, since the stored edition still matches. Content
        // isn't compared at the start.
        Assert.NotEqual(installed, File.ReadAllBytes(file));

        // A stored edition that differs from the game's makes the next start copy the installed
        // bundles over the cached ones.
        device.App.Get<Settings>().Set("builtInBundleVersions", "0");
        device.Restart();
        Assert.Equal(installed, File.ReadAllBytes(file));
    }

    [Fact]
    public void ADamagedInstalledBundleIsRefused()
    {
        var entry = AssetProvider.Instance.BundleStorage.Find("levelwindmill")!;
        DatabaseAssetBundle.DeleteBundle(entry.Name);
        // The cached copy is deleted first, so the load has to go to the installed bundle. One
        // flipped bit in the expected checksum is then enough to refuse it.
        entry.CRC ^= 1;
        Assert.Null(AssetBundleManager.Instance.LoadAssetBundleFromLocalFile(entry.Name));
    }

    [Theory]
    [InlineData("unlisted")]
    [InlineData("../settings.db")]
    [InlineData("..")]
    [InlineData("")]
    public void EveryRequestForANameOutsideTheCatalogueFails(string name)
    {
        // Collects one null each from the asset, the bundle and the scene. DownloadBundle has no
        // callback and shows up as the single event instead.
        List<object?> answers = [];
        BrenAssetBundleManager.GetAsset<Sprite>(name, answers.Add);
        BrenAssetBundleManager.GetAssetBundle(name, answers.Add);
        var scene = BrenAssetBundleManager.LoadLevelAsync("Level", name, onFailed: () => answers.Add(null));
        AssetProvider.Instance.DownloadBundle(name);
        device.App.Frames(3);
        Assert.Equal([null, null, null], answers);
        // A failed scene load still counts as done, so code that waits for it doesn't hang.
        Assert.True(scene.IsDone);
        Assert.Equal(["failed None"], device.Events);
        Assert.False(DatabaseAssetBundle.DeleteBundle(name));
    }

    [Fact]
    public void CachedBundlesCloseOldestFirstAndLeaveTheUsesOfOthersAlone()
    {
        device.Download();
        string[] cached = ["ltb", "ltb_gray", "bg5"];
        // At half of the limit each, two bundles fit exactly and a third pushes out the one whose
        // use lies furthest back.
        foreach (var name in cached) AssetProvider.Instance.BundleStorage.Find(name)!.Size = AssetBundleManager.MostRecentBytes / 2f;

        Assert.Equal(["ltb", "ltb_gray"], OpenAfter("ltb", "ltb_gray", "LTB", "ltb"));
        // "ltb" was used again after "ltb_gray", so "ltb_gray" is the oldest and closes when "bg5"
        // opens.
        Assert.Equal(["ltb", "bg5"], OpenAfter("bg5"));
        // This takes a use of its own on "ltb", apart from the cached ones. When "ltb_gray" then
        // pushes "ltb" out of the recent bundles, that use keeps it open, and three are open at
        // once. Giving the use back closes it.
        device.LoadCard();
        Assert.Equal(cached, OpenAfter("ltb_gray"));
        BrenAssetBundleManager.UnloadAssetBundle("ltb");
        Assert.Equal(["ltb_gray", "bg5"], OpenAfter());

        IEnumerable<string> OpenAfter(params string[] names)
        {
            foreach (var name in names)
            {
                if (name == "bg5") BrenAssetBundleManager.GetCachedAsset<AudioClip>(name, Assert.NotNull);
                else BrenAssetBundleManager.GetCachedAsset<Sprite>(name, Assert.NotNull);
            }

            // The result follows the order of the array and not the order of use.
            return cached.Where(AssetBundleManager.Instance.IsOpen);
        }
    }

    [Fact]
    public void OnlyTheBundleOfTheLatestSceneStaysOpen()
    {
        device.Download();
        // Covers a change of scene, the same scene twice in a row and the return to an earlier
        // one.
        string[] scenes = ["levelwindmill", "levelltb", "levelltb", "levelwindmill"];
        foreach (var scene in scenes)
        {
            BrenAssetBundleManager.LoadLevelAsync("Level", scene);
            device.App.RunUntilIdle();
            Assert.Equal([scene], scenes.Distinct().Where(AssetBundleManager.Instance.IsOpen));
        }

        // After a forced unload, asking for the same scene must open its bundle again and not take
        // it for still open.
        AssetBundleManager.Instance.UnloadAssetBundle(scenes[^1], force: true);
        BrenAssetBundleManager.LoadLevelAsync("Level", scenes[^1]);
        device.App.RunUntilIdle();
        Assert.True(AssetBundleManager.Instance.IsOpen(scenes[^1]));
    }

    [Fact]
    public void CallersShareOneDownloadAndTheBundleClosesWithItsLastUse()
    {
        List<Bundle?> bundles = [];
        BrenAssetBundleManager.GetAssetBundle("ltb", bundles.Add);
        // The second request comes before the first download has ended and differs in case, yet
        // both callers get the same object.
        BrenAssetBundleManager.GetAssetBundle("LTB", bundles.Add);
        device.App.RunUntil(() => bundles.Count == 2);
        Assert.Same(bundles[0], bundles[1]);
        Assert.True(AssetProvider.IsLevelDownloaded("ltb"));

        // Two callers hold the bundle, so the first unload leaves it usable even with force. The
        // second takes the last use, and loading from the bundle then gives null.
        BrenAssetBundleManager.UnloadAssetBundle("ltb", force: true);
        Assert.NotNull(bundles[0]!.Load<Sprite>("ltb"));
        BrenAssetBundleManager.UnloadAssetBundle("ltb");
        Assert.Null(bundles[0]!.Load<Sprite>("ltb"));
    }

    [Fact]
    public void ALatePictureReachesNeitherAReusedImageNorADestroyedOne()
    {
        var (reused, destroyed) = (new SceneObject("Reused").Add<Image>(), new SceneObject("Destroyed").Add<Image>());
        bool? isShown = null;
        BrenAssetBundleManager.LoadAssetSprite("ltb", "ltb", reused);
        // The image now waits for the windmill, so the "ltb" picture, which has to be downloaded,
        // must not replace it on arrival. The spelling with a dotless ı still finds the sprite
        // "windmill".
        BrenAssetBundleManager.LoadAssetSprite("Windmill", "Wındmill", reused);
        BrenAssetBundleManager.LoadAssetSprite("ltb", "ltb", destroyed, "", result => isShown = result);
        destroyed.Owner.DestroyNow();
        // The callback for the destroyed image tells false once "ltb" has been dealt with. By then
        // the late picture has had its chance to overwrite the reused image.
        device.App.RunUntil(() => isShown is not null);
        Assert.Equal((false, "windmill"), (isShown, reused.Sprite!.Name));
    }

    [Fact]
    public void DeletingSparesInstalledLevelsCanBeCancelledAndRunsAgain()
    {
        device.Download();
        device.Download(PuzzleName.Christmas);
        // One of the two levels has its scene bundle open, so deleting must cope with that as
        // well.
        AssetBundleManager.Instance.LoadAssetBundleFromLocalFile("levelltb");
        var manager = DeleteResourceManager.Instance;
        List<(int, int)> deleted = [], cancelled = [];
        manager.FileDeleted.Add((_, done, total) => deleted.Add((done, total)));
        manager.Cancelled.Add((done, total) => cancelled.Add((done, total)));

        Assert.Equal(2, Measure());
        manager.DeleteModelFile();
        // Cancelling lets the bundle in hand finish and stops before the next, hence one of two.
        manager.CancelDelete();
        device.App.Frames(3);
        Assert.Equal([(1, 2)], cancelled);

        Assert.Equal(1, Measure());
        manager.DeleteModelFile();

        // Nothing else starts before all is deleted.
        manager.DeleteModelFile();
        manager.StartCalculateFileInfo();
        device.App.Frames(3);
        // The first pair comes from the cancelled run and the second from the one after it, whose
        // total was measured anew as 1. The repeated calls during that run added nothing.
        Assert.Equal([(1, 2), (1, 1)], deleted);
        // Deleting takes the level's larger bundles and leaves its card pictures.
        Assert.Equal(["ltb", "ltb_gray"], LevelBundles.Where(DatabaseAssetBundle.BundleExist));
        Assert.Equal(0, Measure());

        device.Download();
        Assert.True(DatabaseAssetBundle.BundleExist("levelltb"));
        PlayerWorldManager.Instance.SetCurrentPlayerWorldName($"{Level}");
        // The level has been downloaded again, but it is now the player's current world and so
        // isn't counted for deletion.
        Assert.Equal(0, Measure());
    }

    private static void Damage(string file, string damage)
    {
        // The bytes are read before the choice is made, so the file must exist in each case, and
        // "cut off" needs at least 500 bytes. "changed" differs in one bit of the last byte and
        // keeps its length.
        var bytes = File.ReadAllBytes(file);
        bytes[^1] ^= 1;
        if (damage == "missing") File.Delete(file);
        else File.WriteAllBytes(file, damage switch { "cut off" => bytes[..500], "changed" => bytes, _ => "<html>"u8.ToArray() });
    }

    private int Measure()
    {
        DeleteResourceManager.Instance.StartCalculateFileInfo();
        // The count is valid once the calculation has ended, so the app runs until then.
        device.App.RunUntil(() => !DeleteResourceManager.Instance.GetInCalculate());
        return DeleteResourceManager.Instance.GetNeedDeleteModelCount();
    }
}
