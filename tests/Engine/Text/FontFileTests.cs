/*
 * Checks that closing a font file releases the native memory it was opened from. The type is
 * reached by reflection, and the blob's release callback sets a flag that is read before and after
 * disposal.
 */
using System.Runtime.InteropServices;
using HarfBuzzSharp;

namespace Brenvale.Engine.Tests.Texts;

public sealed class FontFileTests
{
    private static readonly Type FontFile = typeof(FontBook).Assembly.GetType("Brenvale.Engine.FontFile")!;

    [Theory]
    [InlineData("Nunito-SemiBold.ttf")]
    [InlineData("NotoColorEmoji.ttf")]
    public void AClosedFontGivesItsNativeMemoryBack(string name)
    {
        using var stage = new ContentStage();
        var bytes = stage.App.Get<AssetStore>().ReadFile("fonts/" + name)!;
        // The blob points straight into this array, so the array must not move until the font is
        // closed.
        var pinned = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        var isReleased = false;
        Func<Blob?> open = () => new Blob(pinned.AddrOfPinnedObject(), bytes.Length, MemoryMode.ReadOnly, () => isReleased = true);

        using (var file = (IDisposable)Activator.CreateInstance(FontFile, name, open)!)
        {
            Assert.NotNull(FontFile.GetProperty("Typeface")!.GetValue(file));
            Assert.False(isReleased);
        }

        Assert.True(isReleased);
        pinned.Free();
    }
}
