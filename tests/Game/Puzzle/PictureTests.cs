/*
 * Covers pictures from capture to storage: taking one of the model, cropping, saving to the album,
 * sharing, and the phone camera. Captures, album and camera answer through callbacks, so those
 * tests collect the answers in a list, let a few frames pass and compare the list with its order.
 * The cropping tests work directly on small textures whose bytes are easy to trace.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class PictureTests : IDisposable
{
    private readonly TestGame game = new();

    private static LiveActioncameraController Pictures => LiveActioncameraController.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ASecondCaptureIsRefusedWhileTheFirstStillDeliversItsBand()
    {
        // The refusal comes as a null picture and stands first in the list, because the second
        // request is turned down before the first one has delivered its 300 by 200 band.
        var sizes = new List<(int, int)?>();
        for (var i = 0; i < 2; i++)
            Pictures.TakeModelPicture(picture => sizes.Add(picture == null ? null : (picture.Width, picture.Height)),
                new(300, 200, 10.5f, 210));
        game.App.Frames(3);
        Assert.Equal([null, (300, 200)], sizes);
    }

    [Theory]
    [InlineData(1, 1, 2, 2, new byte[] { 2, 3, 5, 6 })]
    [InlineData(-1, 2, 2, 2, new byte[] { 0, 0, 0, 1 })]
    [InlineData(5, 0, 1, 1, new byte[] { 0 })]
    public void CroppingCountsFromBelowAndLeavesTheOutsideEmpty(int left, int bottom, int width, int height, byte[] expected)
    {
        // Pixel n has n + 1 in all four bytes, so one byte in four is enough to compare. The rows
        // are stored from the top: 1 2 3, 4 5 6, 7 8 9. Left 1 and bottom 1 therefore skip the row
        // 7 8 9 and give 2 3 over 5 6.
        var source = new Texture(3, 3, [.. Enumerable.Range(0, 36).Select(i => (byte)(i / 4 + 1))]);
        Assert.Equal(expected, TextureOperation.Crop(source, left, bottom, width, height).Pixels!.Where((_, i) => i % 4 == 0));
    }

    [Fact]
    public void CroppingToTheModelKeepsTheLeastSize()
    {
        var pixels = new byte[40 * 40 * 4];
        // Only the alpha of two pixels is set, at column 3 of row 5 and column 33 of row 6. They
        // span 31 columns but only 2 rows, so the height is raised to the least size of 12.
        // Finding 255 twice shows that neither pixel was cut off.
        pixels[(5 * 40 + 3) * 4 + 3] = pixels[(6 * 40 + 33) * 4 + 3] = 255;
        var cut = TextureOperation.GetPictureFromAlpha(10, 12, new Texture(40, 40, pixels), false, 0);
        Assert.Equal((32, 12, 2), (cut.Width, cut.Height, cut.Pixels!.Count(value => value == 255)));
    }

    [Fact]
    public void PicturesReachTheAlbumOneAfterAnotherAndASharedTreeReportsBack()
    {
        var results = new List<bool>();
        // Both callbacks write into one list, and a share counts as true only if it also reports
        // GameState.NONE.
        LiveActioncameraController.OnSaveToPhotoCallBack.Add(results.Add);
        LiveActioncameraController.OnShareCallBack.Add((isShared, screen) => results.Add(isShared && screen == GameState.NONE));
        for (var i = 0; i < 2; i++)
        {
            Pictures.SaveToPhotoAlbum(new Texture(1, 1, [1, 2, 3, 255]));
            game.App.Frames(3);
        }

        Pictures.ShareTextureTheTree(60, 60, 0, 1);
        game.App.Frames(3);
        Assert.Equal([true, true, true], results);
        // Two saves and one share make three files, so sharing stores a picture too.
        Assert.Equal(3, Directory.GetFiles(game.App.Get<Device>().Desktop.PicturesFolder, "*.png", SearchOption.AllDirectories).Length);
    }

    [Theory]
    [InlineData("", false, new[] { false })]
    [InlineData("scenery/map", false, new[] { true })]
    [InlineData("scenery/map", true, new bool[0])]
    public void TheCameraAnswersTheFirstRequestOnlyAndNeverAfterItWasClosed(string picture, bool isClosed, bool[] expected)
    {
        game.App.Get<DesktopCamera>().StandInPicture = picture;
        var (material, answers) = (new Material("Custom/LiveCamera"), new List<bool>());
        // Both requests are made before a frame runs, yet no case expects more than one answer.
        // Closing before the first frame takes away even that one, and the material has a texture
        // only where the answer was true.
        for (var i = 0; i < 2; i++) Pictures.OpenPhoneCamera(UIManager.Instance, material, answers.Add);
        if (isClosed) Pictures.CloseTexture();
        game.App.Frames(5);
        Assert.Equal(expected, answers);
        Assert.Equal(expected.Contains(true), material.MainTexture != null);
    }
}
