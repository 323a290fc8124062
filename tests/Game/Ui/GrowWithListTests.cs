/*
 * Puts a list of rows on a stage and checks the height that GrowWithList gives its dialog: 2 rows
 * make 300, 4 make 400, and 9 stop at Tallest, here 500.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class GrowWithListTests
{
    [Theory]
    [InlineData(2, 300)]
    [InlineData(4, 400)]
    [InlineData(9, 500)]
    public void ADialogIsAsHighAsItsRowsButNeverTooHigh(int rows, float height)
    {
        using var stage = new ListStage(rows, isVertical: true);
        var dialog = stage.List.Rect!;
        stage.List.Viewport = dialog;
        dialog.Owner.Add<GrowWithList>().Tallest = 500;
        stage.App.Frames(2);
        Assert.Equal(height, dialog.Height);

        // A row that goes away must not make the dialog shrink.
        stage.Items[0].SetActive(false);
        stage.App.Frames(2);
        Assert.Equal(height, dialog.Height);
    }
}
