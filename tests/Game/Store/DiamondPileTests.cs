/*
 * Goes through eight pack sizes and checks that the dialog's picture grows with each.
 */
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Store;

public sealed class DiamondPileTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ALargerPackIsOfferedWithALargerPile()
    {
        var dialog = stage.Panels.Show<BuyDiamondDialog>(GameState.BuyDiamondDialog, UIGroup.SECOND)!;
        Assert.Equal(
            [1, 2, 3, 4, 5, 6, 7, 8],
            new[] { 60, 210, 380, 760, 1200, 1500, 2500, 3600 }.Select(count =>
            {
                // The product stays the same, so only the count can change the picture. The last
                // digit in the sprite's name is its step: '3' minus '0' gives 3 for 380 diamonds.
                dialog.Init(payProduct: PayProductEnum.Diamond_60, buyNum: count);
                return dialog.Picture.Sprite!.Name.Last(char.IsDigit) - '0';
            }));
    }
}
