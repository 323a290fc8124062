/*
 * Shows one guard of the ranking period and offers the step that fits the player's state. Init
 * receives the guard, looks up its character and fills the card: the bonus for an owned one,
 * otherwise what is still needed. It then activates exactly one of three buttons, for owned, ready
 * to unlock, or still to be obtained. The last two close the dialogs and lead on with the
 * character that Init has kept.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A guard character: its bonus, or the way to it. Its data is the guard.</summary>
public sealed class ChampionshipsRoleGuardPanel : DataPanelBase
{
    private CharacterData? character;

    public RewardPicture RoleImage = null!;
    public Text NameText = null!;
    public Text GuardTipText = null!;
    public Text GuardAddDesText = null!;

    /// <summary>What a character costs that is not unlocked by pieces.</summary>
    public SceneObject Price = null!;
    public Image PriceIcon = null!;
    public Text PriceText = null!;
    public SceneObject ActivatedButton = null!;
    public SceneObject GotoButton = null!;
    public SceneObject GotoUnlockButton = null!;

    /// <summary>
    /// False without a character and for one that is purchased directly. Otherwise the piece type
    /// of the first form must equal the real piece type; if they differ, the price is shown instead
    /// of a piece count.
    /// </summary>
    private bool NeedsPieces => character is { GetManner: not CharacterGetManner.Direct_Purchase }
        && character.GetPieceGoodsType(CharacterForm.First) == character.GetRealPieceGoodsType();

    public override void Init(object? data)
    {
        if (data is not ChampionshipsRoleGuard guard) return;

        // The order of the list matters: its first guard gets the text for all, the others the one
        // for combos.
        var isFirst = ChampionshipsManager.Instance.RoleGuardList.FirstOrDefault()?.charId == guard.charId;
        GuardTipText.Text = Texts.Get(isFirst ? TextId.GuardForAll : TextId.GuardForCombos);
        character = CharacterDataManager.Instance.GetCharacterDataById(guard.charId);
        // An unknown character leaves the card as it was, apart from the tip above.
        if (character is null) return;

        var (isOwned, canUnlock) = (character.IsUnlocked(), character.IsCanUnlock());
        var notMet = Texts.Get(TextId.CharacterNotMet, character.GetName());
        var portrait = CharacterPictures.FullBody(character);
        RoleImage.ShowBundle(portrait, portrait);
        NameText.Text = character.GetName();
        // The rate is in thousandths, so 50 stands for 5 percent.
        GuardAddDesText.Text = isOwned
            ? $"{Texts.Get(TextId.GuardCharacter)} +{ChampionshipsManager.Percent(guard.addRate)}"
            : NeedsPieces ? $"{notMet} {Texts.Get(TextId.CharacterCollectPieces, character.FirstLevelSliceCount)}"
            : notMet;
        Price.SetActive(!isOwned && !NeedsPieces);
        (PriceIcon.Sprite, PriceText.Text) = CharacterCardView.PriceOf(character);
        ActivatedButton.SetActive(isOwned);
        GotoUnlockButton.SetActive(!isOwned && canUnlock);
        GotoButton.SetActive(!isOwned && !canUnlock);
    }

    public override void Reset()
    {
    }

    /// <summary>The choice of characters would cover the screens to which the next one leads.</summary>
    private static void CloseDialogs() => HomeUi.Close(GameState.ChampionshipsRoleGuardPanel, GameState.ChampionshipsStartChallengePanel);

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ChampionshipsRoleGuardPanel);

    private void OnGotoClick()
    {
        CloseDialogs();
        if (character is not null) AchievementCharacterItem.OfferLocked(character, isShowHand: false);
    }

    /// <summary>
    /// The dialogs and the activity page are closed before the characters open at this one.
    /// </summary>
    private void OnUnlockClick() => UIManager.Instance.GoTo(() =>
    {
        CloseDialogs();
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        UIManager.Instance.ShowCharactersPanelByEnterType(character?.Id ?? 0);
    });
}
