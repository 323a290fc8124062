/*
 * Exercises the pictures a player can take from the result screen: the shared picture and its pay,
 * a save that fails, the shader swap for glass, and the view through the device's camera. Each
 * test first finishes a model with the inherited Finish, then works the real buttons and looks at
 * coins, files, dialogs or the scene camera. The camera depends on two settings,
 * KitSettings.Channel and DesktopCamera.StandInPicture, which the tests set before the camera view
 * is opened.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Pictures of a finished model, which the player saves and shares.</summary>
public sealed class ResultPictureTests : ResultScreenTest
{
    [Fact]
    public void TheFirstThreeSharesOfADayPay()
    {
        Finish();
        var before = Coins;
        // A share reported with false must not pay. Running until idle gives a late payment the
        // chance to show before the coins are compared.
        LiveActioncameraController.OnShareClickOkCallBack.Raise(false, GameState.puzzleResultPanel);
        App.RunUntilIdle();
        Assert.Equal(before, Coins);
        for (var share = 1; share <= 4; share++)
        {
            Hand.Click("ShareButton");
            Answer(yes: true);
            // The expected gain is 100, 200, 300 and again 300. On the fourth share this condition
            // holds at once, so it is the wait after it and the final comparison that would catch
            // a fourth payment.
            App.RunUntil(() => Coins == before + 100 * Math.Min(share, 3));
            Level.Wait(3);
        }

        Assert.Equal(before + 300, Coins);
        Assert.False(App.World.FindComponent<ResultPictures>()!.CoinsIcon!.ActiveSelf);
    }

    [Fact]
    public void ThePlayerIsToldThatAPictureCannotBeWritten()
    {
        var folder = Path.Combine(App.Files.Data, "share");
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        // A file that bears the folder's name makes writing into that folder fail. An existing
        // folder has to go first, because the file could not be written over it.
        File.WriteAllText(folder, "A file in the place of the folder");
        Finish();
        Hand.Click("ShareButton");
        WaitFor(GameState.CommonDialog);
        var message = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;
        Assert.Equal(Texts.Get(TextId.AlbumSaveFailed), message);
        App.ExpectError("can't be saved");
        // The blocking file is removed again, so that the path is free for a folder.
        File.Delete(folder);
        Answer(yes: true);
    }

    [Fact]
    public void TheGlassOfAModelHasItsShaderForPicturesOnlyWhileOneIsTaken()
    {
        Finish();
        var pictures = LiveActioncameraController.Instance;
        var (rig, glass) = (pictures.GetPictureFunction(), new Material("Glass"));
        (rig.BackGlassShader, rig.CameraGlassShader) = ("Glass", "PictureGlass");
        // The test keeps its own reference to the shared material, so it sees the shader change on
        // the very object that the renderer uses.
        new SceneObject("Window", Play.Scene!.PuzzleEffectObj).Add<MeshRenderer>().SharedMaterials = [glass];

        var isTaken = false;
        pictures.TakeModelPicture(_ => isTaken = true, new(300, 200, 0, 200));
        // There is no frame between the call and this check, so the shader must be swapped within
        // TakeModelPicture itself, and it must be back by the time the callback has been seen.
        Assert.Equal("PictureGlass", glass.Shader);
        App.RunUntil(() => isTaken);
        Assert.Equal("Glass", glass.Shader);
    }

    [Theory]
    [InlineData("")]
    [InlineData("scenery/map")]
    public void TheCameraViewSavesAPictureWithOrWithoutADeviceCameraAndGivesTheSceneBack(string seen)
    {
        App.Get<DesktopCamera>().StandInPicture = seen;
        KitSettings.Channel = "cnArm";
        Finish();
        var (camera, sky, isLive) = (Play.CurrentCamera!, App.World.Find("sky")!, seen != "");
        // Mask and clear mode are noted before the view opens, since they are what the camera must
        // have again after switching off and after closing.
        var before = (camera.Mask, camera.Clear);
        Hand.Click("CameraBtn");
        Level.Wait(0.5f);
        // With a live picture the scene camera draws into a target and clears to a colour. Without
        // one it keeps drawing as before, with the sky and the particle layer still visible.
        Assert.Equal((isLive, isLive ? ClearMode.Color : before.Clear), (camera.Target != null, camera.Clear));
        Assert.Equal(!isLive, sky.IsActive);
        Assert.Equal(isLive, App.World.FindComponent<LiveCameraView>()!.RawImage.Texture != null);
        Assert.Equal(!isLive, (camera.Mask & Layers.Mask("ParticleLayer")) != 0);
        if (!isLive) Answer(yes: true);

        if (isLive)
        {
            // The button beside the shutter turns the device's camera off and on.
            Hand.Click("SwitchBtn");
            Assert.Equal((before, true), ((camera.Mask, camera.Clear), camera.Target == null));
            Assert.Equal(Texts.Get(TextId.CameraOff), App.World.FindComponent<LiveCameraView>()!.CameraState.Text);
            Hand.Click("SwitchBtn");
            Level.Wait(0.5f);
            Assert.NotNull(camera.Target);
        }

        Hand.Click("Photographic");
        Answer(yes: true);
        Hand.Click("CloseCameraBtn");
        Assert.Single(Directory.GetFiles(App.Get<Device>().Desktop.PicturesFolder, "*.png", SearchOption.AllDirectories));
        Assert.Equal((before, true, true), ((camera.Mask, camera.Clear), camera.Target == null, sky.IsActive));
        Assert.False(Play.CameraControl!.CanDoubleRefersToMobile);
        Assert.All(App.World.FindComponents<GetCameraPicture>(), capturer => Assert.NotNull(capturer.PictureStamp));
    }

    [Fact]
    public void SomeEditionsOfTheGameTakeNoPhotos()
    {
        Finish();
        var pictures = App.World.FindComponent<ResultPictures>()!;
        // Where is lazy: the channels are set and checked only when Assert.Equal below walks
        // through the result. Prepare must follow each change of channel, as the buttons are read
        // right after it.
        var with = new[] { "cnArm", "taptap", "douyin", "huawei" }.Where(channel =>
        {
            KitSettings.Channel = channel;
            pictures.Prepare();
            Assert.Equal(pictures.CameraBtn.ActiveSelf, pictures.DownLoad.Owner.ActiveSelf);
            return pictures.CameraBtn.ActiveSelf;
        });
        Assert.Equal(["cnArm"], with);
    }

    [Fact]
    public void AFlashThatWasCutOffDoesNotCoverTheCameraViewWhenItOpensAgain()
    {
        App.Get<DesktopCamera>().StandInPicture = "scenery/map";
        KitSettings.Channel = "cnArm";
        Finish();
        Hand.Click("CameraBtn");
        Level.Wait(0.5f);
        var flash = App.World.FindComponent<LiveCameraView>()!.Flash;
        // The flash is started and the view closed straight away, so the animation has no time to
        // reach its end by itself.
        flash.Restart();
        Hand.Click("CloseCameraBtn");
        Level.Wait(2);
        Hand.Click("CameraBtn");
        Level.Wait(0.5f);
        Assert.Equal(0, flash.Owner.Get<PanelGroup>()!.Alpha);
    }
}
