/*
 * Checks that NullDevice refuses calls that a graphics card would carry out wrongly. Each entry of
 * the list pairs words of the expected message with the calls that should cause it, and the
 * helpers do all other preparation properly, so that only the fault in question can be reported.
 */
namespace Brenvale.Engine.Tests.Rendering;

public sealed class NullDeviceTests
{
    private const int Side = 8;
    private static readonly PixelBox whole = new(0, 0, Side, Side);

    [Fact]
    public void WhatAGraphicsCardWouldDrawWronglyIsAnError()
    {
        (string Words, Action<NullDevice> Draw)[] faults =
        [
            ("only a part would be drawn", device => device.CreateTarget(NewTexture(device), Side / 2, Side / 2, hasDepth: true)),
            ("beyond the edge", device => device.UseTarget(NewPicture(device).Target, whole with { X = 1 })),
            ("without depth", device =>
            {
                // NewPicture makes its target without depth, so testing depth has nothing to test
                // against.
                device.UseTarget(NewPicture(device).Target, whole);
                device.UseState(DrawState.TestDepth);
                Draw(device, NewTexture(device));
            }),
            ("never drawn", device => Draw(device, NewPicture(device).Texture)),
            ("into itself", device =>
            {
                var (texture, target) = NewPicture(device);
                device.UseTarget(target, whole);
                // Clearing counts as drawing. Without it, the picture could be refused as never
                // drawn before it is refused as its own source.
                device.Clear(default);
                Draw(device, texture);
            }),
            ("was deleted", device =>
            {
                var texture = NewTexture(device);
                device.Delete(GpuKind.Texture, texture);
                Draw(device, texture);
            }),
            ("no number", device => device.SetValues(0, [new(float.NaN)])),
        ];
        // Each fault gets a new device, so no state is carried from one to the next.
        Assert.All(faults, fault =>
            Assert.Contains(fault.Words, Assert.Throws<InvalidOperationException>(() => fault.Draw(new())).Message));
    }

    private static uint NewTexture(NullDevice device) => device.CreateTexture(Side, Side, TextureFormat.Color, default);

    private static (uint Texture, uint Target) NewPicture(NullDevice device)
    {
        var texture = NewTexture(device);
        return (texture, device.CreateTarget(texture, Side, Side, hasDepth: false));
    }

    private static void Draw(NullDevice device, uint texture)
    {
        // Program, slot, texture and stream are all set, so that a draw fails only for what the
        // caller did.
        device.UseProgram(device.CreateProgram("", ""));
        device.SetSlot(0, 0);
        device.UseTexture(0, texture);
        device.Draw(device.CreateStream(3, 3), 0, 3);
    }
}
