using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One tap on the card of a second-world level. It outlasts replies and dialogs, during which the card may be reused.</summary>
internal sealed class ScoredLevelEntry(PuzzleName level, LevelData data, WatchVideoBtn video)
{
    private const int CoinScene = 34;
    private const int MostStars = 3;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private LevelSale Sale => new(level, CoinScene, OpenBought);

    /// <summary>Leads to what the level asks for. With three stars, or with a result that is still to be paid, it starts at once.</summary>
    public void Enter()
    {
        if (!World.GetCityCanUnlock((int)data.CityIndex))
            UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldCityUnlockPanel, UIGroup.FIRST, (int)data.CityIndex);
        else if (World.GetPuzzleLevelStarNum(level) >= MostStars || World.IsHaveAdExceptionData(level))
            SecondWorldPuzzleManager.Instance.StartPuzzle(level);
        else World.StartPuzzleRequest(level, OnConfig);
    }

    private void OnConfig(NetReply<ResStartChallengeData> reply)
    {
        if (!reply.IsOk) RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain);
        else if (Player.GetIsUnlocked(level)) ChooseCharacters();
        else if (data.PlayMode == PlayMode.PlayMode_Ad) EnterAdLevel();
        else if (data.PlayMode == PlayMode.PlayMode_Pay) LevelPurchase.HandleBuyPayLevel(Sale);
        else if (data.PlayMode == PlayMode.PlayMode_Diamond) LevelPurchase.HandleBuyPayLevelByDiamond(Sale);
    }

    private void EnterAdLevel()
    {
        if (LevelOffer.HasMonthCard || LevelOffer.HasRemovedAds) ChooseCharacters();
        else video.Offer(OnVideo);
    }

    private void OnVideo(VideoPayment payment)
    {
        if (!payment.IsMade) return;
        Player.SetUnlockState(level, true);
        OpenBought();
    }

    private void OpenBought()
    {
        ChooseCharacters();
        World.CitiesChanged.Raise();
    }

    private void ChooseCharacters() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterChoicePanel, UIGroup.SECOND, new CharacterChoice(level));
}
