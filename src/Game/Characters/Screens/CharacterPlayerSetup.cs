/*
 * Brings a player's characters up to a stage and opens character screens directly. Advance adds
 * materials, unlocks missing characters through the server and, for veterans, raises levels and
 * stars once the unlocks have been answered. TryOpen first handles the screens that have their own
 * way in, and opens the others with a sample input from InputOf.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Gives rich players and veterans characters with materials, and opens the character screens that need an input.</summary>
public sealed class CharacterPlayerSetup : IPlayerSetup
{
    /// <summary>
    /// Used for the dialogs about pieces, kits and the second form; Advance unlocks it for rich
    /// players and veterans alike.
    /// </summary>
    private const CharacterEnum TwoForms = CharacterEnum.ALICE;
    private const int BagChoices = 3;
    private const int Materials = 500;

    /// <summary>How many levels and sub-stars a veteran's characters rise at each visit.</summary>
    private static readonly (CharacterEnum Character, int Levels, int SubStars)[] rises =
    [
        (CharacterEnum.LILI, 12, 5), (TwoForms, 10, 4), (CharacterEnum.PETRA, 9, 4), (CharacterEnum.YUKATE, 8, 3),
        (CharacterEnum.BEERGRIL, 8, 3), (CharacterEnum.YZNH, 6, 2), (CharacterEnum.COWBOY, 3, 0), (CharacterEnum.PNC, 0, 0),
    ];

    public void Advance(PlayerStage stage)
    {
        // Stages are compared by their order, so a stage below Rich gets nothing. The materials
        // are added again at each call, while unlocks are limited to characters still locked.
        if (stage < PlayerStage.Rich) return;
        PlayerDataManager.Instance.AddGoods(GoodsType.Charactor_UpLevel, Materials);
        PlayerDataManager.Instance.AddGoods(GoodsType.Charactor_UpStar, Materials);
        // Rich names three characters; a stage above it takes all eight from the table, including
        // PNC, which is unlocked but not raised.
        var characters = stage == PlayerStage.Rich
            ? [CharacterEnum.LILI, CharacterEnum.YUKATE, TwoForms]
            : rises.Select(rise => rise.Character);
        foreach (var character in characters)
        {
            if (CharacterUi.RecordOf(character) is { } data && !data.IsUnlocked()) Unlock(data);
        }

        if (stage == PlayerStage.Veteran) RaiseAll();
    }

    public bool TryOpen(GameState state)
    {
        // A case that returns has dealt with the screen itself. A case that breaks has only
        // prepared a manager, and the dialog is opened below with its input.
        switch (state)
        {
            case GameState.CharactorsPanel:
                UIManager.Instance.ShowCharactersPanelByEnterType();
                return true;
            case GameState.CharacterDetailsPanel:
                CharacterShowManager.Instance.ShowCharacter(CharacterEnum.LILI);
                return true;
            case GameState.CharactorGetAnimationPanel or GameState.CharactorGetTipsPanel:
                GetCharacterManager.Instance.ShowCharacter(CharacterEnum.LILI, CharacterForm.First);
                return true;
            case GameState.CharactorUnivPieceSelfChosePanel:
                var bag = HomeUi.Open<CharactorUnivPieceSelfChosePanel>(state, UIGroup.SECOND);
                // This panel takes several values through its own Init, so it is set up here and
                // has no entry in InputOf.
                bag.OrNone()?.Init((int)GoodsType.UnivPieceSelfChooseBag, BagChoices, false, _ => HomeUi.Close(state));
                return true;
            case GameState.CharacterHowToGetNeedKitDialog or GameState.CharacterHowToGetNeedPieceDialog:
                // The same character is used by InputOf for these two dialogs, so the manager and
                // the input agree.
                CharacterShowManager.Instance.CurrentCharacter = TwoForms;
                break;
            // A list that has items is left alone and control goes on to InputOf; an empty one
            // gets two pieces, so that the dialog has something to return.
            case GameState.CharactorReturnPieceDialog when CharacterGuideManager.Instance.PieceItemList.Count == 0:
                CharacterGuideManager.Instance.PieceItemList = [new() { itemId = (int)GoodsType.YUKATE_First_Piece, itemNum = 2 }];
                break;
        }

        // Null means that the state is not opened here. Besides unlisted states, this covers the
        // kit and piece dialogs when TwoForms has no record.
        if (InputOf(state) is not { } input) return false;
        CharacterUi.Open(state, input);
        return true;
    }

    private static void RaiseAll()
    {
        // The unlocks from Advance are answered through callbacks, so they are run to their end
        // before levels and stars are requested.
        App.Current.RunUntilIdle();
        foreach (var (character, levels, subStars) in rises)
        {
            // Zeros send nothing: COWBOY with 3 and 0 asks for levels only, and PNC with 0 and 0
            // for neither.
            if (levels > 0) CharacterStarLevelManager.Instance.UpdateCharacterLevel(levels, (int)character, SendOptions.Silent);
            if (subStars > 0) CharacterStarLevelManager.Instance.UpdateCharacterStar(subStars, (int)character, SendOptions.Silent);
            if (HasReadStory(character)) CharacterUi.RecordOf(character)?.RecordHadGetOpenInfoReward(CharacterForm.First);
        }

        // Lets the replies to these requests arrive before Advance returns.
        App.Current.RunUntilIdle();
    }

    /// <summary>A veteran has left some stories, with their coins, for later.</summary>
    private static bool HasReadStory(CharacterEnum character) =>
        character is not (CharacterEnum.LILI or CharacterEnum.COWBOY or CharacterEnum.PNC);

    /// <summary>Unlocks the first form on the server, without its reveal, and leaves some pieces over.</summary>
    private static void Unlock(CharacterData data)
    {
        var request = new CharactorUnLockDataRequestData { charId = data.Id, unLockType = (int)CharacterForm.First };
        data.SetCharacterUnlockGuideFinished();
        // The unlock is sent from the callback, so the pieces are added first. For a form that
        // needs 20 pieces, 40 are added, which leaves 20 over if the unlock takes 20.
        PlayerDataManager.Instance.AddGoods(data.GetPieceGoodsType(), 2 * data.FirstLevelSliceCount, callBack: _ =>
            NetWorkManager.Instance.Send<CharactorUnLockDataResponseData>(NetMessageId.CHARACTOR_UNLOCK, request, reply =>
            {
                // A reply without a character leaves the local record as it was.
                if (reply.Data?.charactor is { } info) data.UpdateInfo(info);
            }, SendOptions.Silent));
    }

    /// <summary>
    /// The type of the input depends on the state: a bare enum, a list, an array or a data object.
    /// Each entry must match what its dialog expects, as the compiler sees only object.
    /// </summary>
    private static object? InputOf(GameState state) => state switch
    {
        GameState.AchievementCharactorPopPanel => new AchievementCharacterData((int)TwoForms, false),
        GameState.AchievementCharactorNewPopPanel => new object[] { (int)CharacterEnum.LSKF, GameState.CharactorsPanel },
        GameState.CharacterArchivesPanel or GameState.CharactorGuidePanel => CharacterEnum.LILI,

        // This dialog closes at once for a character whose coins were taken.
        GameState.CharacterDialogGetGoldCOINS =>
            CharacterDataManager.Instance.AllCharacterDatas.Find(data => data.IsUnlocked() && !data.IsHadGetOpenInfoReward())?.CharacterEnum
            ?? CharacterEnum.LILI,
        GameState.CharacterUnlockSecondDialog or GameState.CharactorUnivPieceExchangeDialog => TwoForms,
        GameState.CharacterPromotionBuyPanel => CharacterEnum.YZNH,
        GameState.CharacterSaleGiftDialog => PayProductEnum.SsrCharacterGetGift,
        GameState.CharactorReturnPieceDialog => ReturnPieceType.Piece,
        GameState.CharactorTipsPanel => Texts.Get(TextId.CharacterLacksLevelGoods),
        GameState.CharactorLevelUpPanel => new ResCharacterPanelData(CharacterEnum.LILI, CharacterUpType.Level, 10, 0, 0),
        GameState.CharacterHowToGetNeedGoodsDialog => GoodsType.Charactor_UpLevel,
        GameState.CharacterHowToGetNeedKitDialog => CharacterUi.RecordOf(TwoForms)?.MannerData,
        GameState.CharacterHowToGetNeedPieceDialog => CharacterUi.RecordOf(TwoForms)?.GetRealPieceGoodsType(),
        GameState.CharacterHowToGetUnivPieceDialog => new List<int> { (int)GoodsType.UniversalPiece_CZ, (int)TwoForms },
        GameState.CharacterDialogSublimation => new object[] { CharacterEnum.LILI, PuzzleName.EightyDaysGlobe },
        _ => null,
    };
}
