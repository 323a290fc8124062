/*
 * Checks that the server and the device agree on the levels, stars, knowledge, forms, gifts and
 * purchases of characters. Tests set up a player with Give and Own, then either send a raw request
 * and compare the reply, or let a manager of the game send it and run the game until the record
 * shows the result. Some restart the game and read the same facts again, to see what outlives the
 * session. The order of calls matters throughout, because each request changes the goods and the
 * record that the next one meets.
 */
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterServerTests : CharacterTest
{
    /// <summary>
    /// Requests carry the character as a number, so the enum value is cast once here. Step uses it
    /// for each request it sends.
    /// </summary>
    private const int Suzu = (int)CharacterEnum.YUKATE;

    [Fact]
    public void RaisedLevelsCostWhatTheTablesSayAndSurviveARestart()
    {
        Own(CharacterEnum.YUKATE);
        Give(GoodsType.Coin, 1000);
        Give(GoodsType.Charactor_UpLevel, 10);
        CharacterStarLevelManager.Instance.RequestCharacters();
        Game.App.RunUntil(CharacterStarLevelManager.Instance.IsCharacterDataLoaded);
        // The balance is read before the raise and the price is subtracted up front, so the
        // expected value does not depend on what the raise really does.
        var coins = Player.GetGoods(GoodsType.Coin) - Cost(GoodsType.Coin);
        // The server itself works out how far the goods reach: from level 1, ten level goods and
        // the coins are enough for level 4 and no further. The raise below goes exactly that far.
        Assert.Equal(4, Step(NetMessageId.ISCHARACTOR_UPDATE_LEVEL).Data!.charactor!.canLevelMax);

        // Three levels are added to level 1, which makes the 4 that is awaited below and matches
        // the range 1 to 4 in Cost.
        CharacterStarLevelManager.Instance.UpdateCharacterLevel(3, Suzu);
        Game.App.RunUntil(() => Record(CharacterEnum.YUKATE).CurrentLevel == 4);
        // The third value takes the ten given goods as the whole stock, so this holds only for a
        // player who starts with none of them.
        var expected = (4, coins, 10 - Cost(GoodsType.Charactor_UpLevel));
        Assert.Equal(expected, State());
        Game.Restart();
        Assert.Equal(expected, State());

        static int Cost(GoodsType goods) =>
            Characters.GetNeedCostNumByLvAndType(CharacterRarityLevel.SR, 1, 4, goods, CharacterUpType.Level);
        static (int, int, int) State() =>
            (Record(CharacterEnum.YUKATE).CurrentLevel, Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.Charactor_UpLevel));
    }

    [Fact]
    public void AnUnlockThatTheDeviceMissedCountsForItsMedalAfterARestart()
    {
        // Own unlocks by a bare request and then only updates the record, so the game's usual
        // unlocking does not run. The count of 2 has to come from the login after the restart.
        Own(CharacterEnum.YUKATE, CharacterEnum.BEERGRIL);
        Game.Restart();
        Assert.Equal(2, AchievementDataManager.Instance.GetSysAchievementById((int)SysAchievementName.BabyControl)!.CurCount);
    }

    [Fact]
    public void RefusalsTakeNothingAndCarryTheRecordAndTheCoins()
    {
        Give(GoodsType.Coin, 5000);
        // Without the character a raise is refused, yet its record can still be asked for, as the
        // next line shows.
        Assert.Equal(CharactorCode.Locked, Step(NetMessageId.CHARACTOR_LEVELUP_LIST).Code);
        Assert.True(Step(NetMessageId.CHARACTOR_GETINFO_BY_ID).IsOk);

        Own(CharacterEnum.YUKATE);
        Give(GoodsType.Charactor_UpLevel, 3);
        // Star goods are plentiful on purpose: the refusal of six star steps below must then come
        // from the level and not from missing goods.
        Give(GoodsType.Charactor_UpStar, 100);
        (int Message, int Steps, int Code)[] cases =
        [
            (NetMessageId.CHARACTOR_LEVELUP_LIST, 2, CharactorCode.LacksGoods),
            (NetMessageId.CHARACTOR_LEVELUP_LIST, int.MaxValue, CharactorCode.LacksGoods),
            (NetMessageId.CHARACTOR_LEVELUP_LIST, 0, NetWorkErrorCode.INVALID_PARAM),
            (NetMessageId.CHARACTOR_STARUP_LIST, -3, NetWorkErrorCode.INVALID_PARAM),
            (NetMessageId.CHARACTOR_STARUP_LIST, 6, CharactorCode.LevelTooLow),
            (NetMessageId.ROLE_KONWLEDGE_UP, 1, CharactorCode.KnowledgeClosed),
            (NetMessageId.ROLE_STAR_ROAD_UP, 1, CharactorCode.StarRoadLacksGoods),
        ];
        // The cases share one player, so a refusal that took something would also spoil the cases
        // after it. The price of int.MaxValue levels must not overflow into something payable, and
        // zero or negative steps are refused before any price counts.
        foreach (var (message, steps, code) in cases)
        {
            var reply = Step(message, steps);
            // A refusal still carries data. Its coins must equal the device's balance, and the
            // level must still be 1.
            Assert.Equal((code, Player.GetGoods(GoodsType.Coin), 1), (reply.Code, (int)reply.Data!.coin, reply.Data.charactor!.level));
        }

        Assert.Equal((int)GoodsType.Charactor_UpLevel, Step(NetMessageId.CHARACTOR_LEVELUP_LIST, 2).Data!.lackItem!.itemId);
        // Both calls send the same uuid. The second gets level 2 again instead of raising to 3, so
        // a request that is sent twice is carried out once.
        Assert.Equal([2, 2], [Repeated(), Repeated()]);

        int Repeated() => Step(NetMessageId.CHARACTOR_LEVELUP_LIST, 1, "one uuid").Data!.charactor!.level;
    }

    [Fact]
    public void KnowledgeOpensAtTwoStarsAndLightsEachContinentOnce()
    {
        Own(CharacterEnum.YUKATE);
        GoodsType[] goods = [GoodsType.Coin, GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar, GoodsType.YUKATE_First_Piece];
        foreach (var type in goods) Give(type, 9000);
        // Twenty level steps come first because stars are refused while the level is too low.
        // Twelve star steps then make two stars, at six steps each.
        Step(NetMessageId.CHARACTOR_LEVELUP_LIST, 20);
        Assert.Equal(-1, Step(NetMessageId.CHARACTOR_STARUP_LIST, 12).Data!.charactor!.unlockView);

        var suzu = Record(CharacterEnum.YUKATE);
        for (var lit = 1; lit <= 7; lit++)
        {
            // The record is updated in place, so the second index must be kept before the request.
            // After it, that value has moved to the first index; only on the first round, with no
            // earlier continent, are both the same.
            var before = suzu.SevenContinentsIndex[1];
            CharacterKnowledgeManager.Instance.UpdateCharacterKnowledge(Suzu);
            Game.App.RunUntil(() => suzu.CurView == lit);
            Assert.Equal(7 - lit, suzu.SevenContinentArrayOfUnLight.Count);
            Assert.Equal(lit == 1 ? suzu.SevenContinentsIndex[1] : before, suzu.SevenContinentsIndex[0]);
        }

        // With all seven continents lit nothing is left to open, and an eighth request gets the
        // same code as one that comes too early.
        Assert.Equal(CharactorCode.KnowledgeClosed, Step(NetMessageId.ROLE_KONWLEDGE_UP).Code);
        Game.Restart();
        Assert.Equal((7, 67), (Record(CharacterEnum.YUKATE).CurView, Record(CharacterEnum.YUKATE).MaxLevel));
    }

    /// <summary>The home screen's dots and the arena use what the login told, before any character was looked at.</summary>
    [Fact]
    public void TheLoginAndTheGalleryTellTheSameAsTheFullRecord()
    {
        Own(CharacterEnum.YUKATE);
        GoodsType[] goods =
        [
            GoodsType.Coin, GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar, GoodsType.YUKATE_First_Piece, GoodsType.Crystal_SR_RW,
        ];
        foreach (var type in goods) Give(type, 9000);
        // Levels, stars, knowledge and star road are all moved off their starting values, because
        // a detail that stayed at its default would not differ below and would fail the
        // comparison.
        Step(NetMessageId.CHARACTOR_LEVELUP_LIST, 20);
        Step(NetMessageId.CHARACTOR_STARUP_LIST, 13);
        Step(NetMessageId.ROLE_KONWLEDGE_UP);
        Step(NetMessageId.ROLE_STAR_ROAD_UP);
        Game.Restart();
        CharacterStarLevelManager.Instance.RequestCharacters();
        Game.App.RunUntil(CharacterStarLevelManager.Instance.IsCharacterDataLoaded);
        // This snapshot is taken after the list of characters has loaded but before the single
        // record is requested, so it holds just what the login and the gallery told.
        var told = Facts();
        CharacterStarLevelManager.Instance.RequestCharacter(Suzu);
        Game.App.RunUntilIdle();
        var all = Facts();
        string[] details =
        [
            nameof(CharacterProgress.LevelCurExp), nameof(CharacterProgress.NextLevelExp), nameof(CharacterProgress.AttribAddList),
            nameof(CharacterProgress.StarBaseVal), nameof(CharacterProgress.StarAddVal), nameof(CharacterProgress.UnlockView),
            nameof(CharacterProgress.UnlockSubView), nameof(CharacterProgress.NextViewAttributes),
            nameof(CharacterProgress.SevenContinentArray), nameof(CharacterProgress.SevenContinentArrayOfUnLight),
            nameof(CharacterProgress.SevenContinentsIndex), nameof(CharacterProgress.NextAstrologyAttributes),
        ];
        // The check works both ways: a property missing from the list may not differ, and a listed
        // one must. The order counts too, so a new detail belongs where reflection returns it
        // among the properties.
        Assert.Equal(details, all.Keys.Where(name => all[name] != told[name]));

        // Values are kept as JSON text, so lists compare by content and later changes to the
        // record cannot reach the first snapshot.
        static Dictionary<string, string> Facts() => typeof(CharacterProgress).GetProperties().ToDictionary(
            fact => fact.Name, fact => JsonSerializer.Serialize(fact.GetValue(Record(CharacterEnum.YUKATE)), WireJson.Options));
    }

    [Fact]
    public void FormsUnlockInOrderAndAnOwnedOneCostsNothing()
    {
        Give(GoodsType.ALICE_Second_Piece, 20);
        // The elements run from left to right. Pieces of the second form alone unlock neither
        // form, and 2 is no valid form at all.
        Assert.Equal([115, 113, NetWorkErrorCode.INVALID_PARAM], [Unlock(0).Code, Unlock(1).Code, Unlock(2).Code]);
        Assert.False(Record(CharacterEnum.ALICE).IsCanUnlock());

        Give(GoodsType.ALICE_First_Piece, 25);
        // Ten of the 25 pieces are spent once. The repeated unlock reports 15 again and not 5.
        Assert.Equal([15, 15], [Unlock(0).Data!.changeItemList[0].itemNum, Unlock(0).Data!.changeItemList[0].itemNum]);
        Assert.Equal(CharactorCode.SecondFormLocked, Trade(2));
        Assert.Equal([0, 1], Unlock(1).Data!.charactor!.avatarUnLockList);

        Give(GoodsType.UniversalPiece_CZ, 3);
        // Three universal pieces pay for one trade of type 2 and one of type 1. The second trade
        // of type 2 in between is refused and leaves enough for the last.
        Assert.Equal([0, 70, 0], [Trade(2), Trade(2), Trade(1)]);

        NetReply<CharactorUnLockDataResponseData> Unlock(int form) => Ask<CharactorUnLockDataResponseData>(
            NetMessageId.CHARACTOR_UNLOCK, new CharactorUnLockDataRequestData { charId = 2, unLockType = form });
        int Trade(int type) => Ask<UniversalCharPieceExchangeData>(NetMessageId.UNIV_PIECE_EXCHANGE_PIECE,
            new UniversalCharPieceExchangeReqData { charId = 2, type = type, costItemId = (int)GoodsType.UniversalPiece_CZ }).Code;
    }

    [Fact]
    public void TheServerUnlocksAFormFromTheSamePieceOnAsTheGameOffersIt()
    {
        List<string> differences = [];
        // ToList fixes the selection before the loop starts to change the records that it was
        // filtered by.
        foreach (var character in Characters.AllCharacterDatas.Where(data => data.IsLevelCharacter && !data.IsArenaCharacter()).ToList())
        {
            foreach (var form in new[] { CharacterForm.First, CharacterForm.Second })
            {
                // This leaves the player one piece short. With 10 needed and 4 in hand, 5 are
                // given, and the single piece further down reaches the limit.
                Give(character.GetPieceGoodsType(form), character.GetNeedPieceCount(form) - character.GetHadPieceCount(form) - 1);
                Compare(character, form, isEnough: false);
                Give(character.GetPieceGoodsType(form), 1);
                Compare(character, form, isEnough: true);
            }
        }

        Assert.Empty(differences);

        void Compare(CharacterData character, CharacterForm form, bool isEnough)
        {
            // The device is asked before the request, since a successful reply changes the record
            // and with it the next offer.
            var isOffered = character.IsCanUnlockOutLevel(out var offered) && offered == form;
            var reply = Ask<CharactorUnLockDataResponseData>(
                NetMessageId.CHARACTOR_UNLOCK, new CharactorUnLockDataRequestData { charId = character.Id, unLockType = (int)form });
            // The second form is only offered once the record knows the first, so a successful
            // unlock must be taken over here. A reply without a record leaves it as it was.
            if (reply.Data?.charactor is { } info) character.UpdateInfo(info);
            if ((isOffered, reply.IsOk) != (isEnough, isEnough))
                differences.Add($"{character.CharacterEnum} {form}, enough {isEnough}: offered {isOffered}, unlocked {reply.IsOk}");
        }
    }

    [Fact]
    public void GiftsAndTheOfferCountOnce()
    {
        Assert.Equal([0, 119], [GuideGift(), GuideGift()]);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, SignIn());

        Give(GoodsType.Coin, 5000);
        var coins = Player.GetGoods(GoodsType.Coin);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, Buy(2).Code);
        // The price of 1800 is taken once, and buying the same character again reports the same
        // balance.
        Assert.Equal([coins - 1800, coins - 1800], [Buy(51).Data!.coin, Buy(51).Data!.coin]);

        var reward = new GoodsSynAddSubData { type = 1, id = 1, addResourceBodyList = [new() { type = 2, addValues = 100 }] };
        // The reward of 100 is added once to the balance after the purchase: 1800 less and 100
        // more make 1700 less, both times.
        Assert.Equal([coins - 1700, coins - 1700], [ArchiveReward(), ArchiveReward()]);

        int GuideGift() => Ask<CharactorFreeExchangeData>(NetMessageId.CHARACTOR_EXCHANGE_FREE, new object()).Code;
        int SignIn() => Ask<object>(NetMessageId.SEVEN_SIGN_RECEIVE_CHARACTOR_PIECE, new FreeReceivedCharactorPieceReqData()).Code;
        int ArchiveReward() => Ask<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_SYNGOODS, reward).Data!.initResourceBodyList[0].values;
        NetReply<ResCharactorPieceData> Buy(int id) => Ask<ResCharactorPieceData>(
            NetMessageId.GOLD_EXCHANGE_CHARACTOR_PIECE, new CharactorPieceExchangeReqData { charactorId = id, iaaConfigId = 8 });
    }

    [Fact]
    public void ACharacterGrantedOnTheDeviceReachesTheServerAtTheNextLogin()
    {
        // The grant is made on the device without a request from the test, so there is no reply to
        // wait for and the game simply runs for two seconds before the restart.
        Characters.UnlockCharacterById((int)CharacterEnum.WITCH);
        Game.App.Run(2);
        Game.Restart();

        Assert.Equal([CharacterForm.First], Record(CharacterEnum.WITCH).AvatarUnlockList);
        Assert.Equal([7], Characters.GetAllUnlockNewSsrCharactors());
    }

    /// <summary>
    /// Sends any of the requests that share this body, always for Suzu, and returns the whole reply
    /// so that refusals can be checked. The device's record is not updated from it.
    /// </summary>
    private NetReply<ResCharactorData> Step(int message, int steps = 1, string? uuid = null) =>
        Ask<ResCharactorData>(message, new ReqCharactorUpdateLevels { charId = Suzu, levels = steps }, uuid);
}
