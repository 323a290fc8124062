/*
 * Each method opens one dialog through CharacterPlayerSetup.TryOpen, which prepares the managers
 * and builds the input, so a change to the sample characters or goods there shows up here too.
 */
namespace Brenvale.Game.Characters;

/// <summary>Opens the character dialogs that a new player never meets.</summary>
public sealed class CharacterDialogDebugOptions : IDebugOptions
{
    private readonly CharacterPlayerSetup setup = new();

    public void StoryCoins() => setup.TryOpen(GameState.CharacterDialogGetGoldCOINS);

    public void GuideGift() => setup.TryOpen(GameState.CharactorGuidePanel);

    public void ReturnedPieces() => setup.TryOpen(GameState.CharactorReturnPieceDialog);

    public void WelcomePack() => setup.TryOpen(GameState.CharacterSaleGiftDialog);

    public void BagOfPieces() => setup.TryOpen(GameState.CharactorUnivPieceSelfChosePanel);
}
