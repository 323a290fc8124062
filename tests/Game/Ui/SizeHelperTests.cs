/*
 * Checks two layout helpers: a box that takes the width of a text, and a row that places its
 * visible children from right to left. The row follows the order of its children, and Places reads
 * their positions anew at each call.
 */
using Brenvale.Engine;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class SizeHelperTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ABoxIsAsWideAsItsText()
    {
        var text = stage.Add<Text>("Price");
        var box = stage.Add<Image>("Box", height: 40).Owner.Add<TextContentSizeFitter>();
        box.TargetText = text;
        text.Text = "1,000,000";
        // The box takes its new width when a frame runs; its height of 40 is not touched.
        stage.App.Frames();
        Assert.Equal((text.PreferredWidth, 40), (box.Rect!.Width, box.Rect.Height));
    }

    [Fact]
    public void WhatIsSeenIsPackedFromTheRight()
    {
        var row = stage.Add<RightToLeftLayout>("Row", width: 300);
        var items = new[] { 100, 40, 50 }.Select(width => stage.Add<Image>("Item", width: width, below: row.Owner)).ToArray();
        // Each place is what remains of the 300: 300 - 100 = 200, then 200 - 40 = 160, then 160 -
        // 50 = 110.
        row.ArrangeRightToLeft();
        Assert.Equal([200, 160, 110], Places());
        items[1].Owner.SetActive(false);
        row.ArrangeRightToLeft();
        Assert.Equal([200, 160, 150], Places());
        // The last item becomes the first child and so the rightmost, at 300 - 50 = 250. The row
        // notices this without another call to arrange it.
        items[2].Owner.MoveToBack();
        Assert.Equal([150, 160, 250], Places());

        IEnumerable<float> Places() => items.Select(item => item.Rect!.AnchoredPosition.X);
    }
}
