using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>
/// Asks the server for levels, stars and records. A rise has two steps: a check, which opens the upgrade dialog with the
/// highest affordable step, and the rise itself. Events carry refusals and failures too.
/// </summary>
public sealed class CharacterStarLevelManager : InnerSingleton<CharacterStarLevelManager>
{
    /// <summary>An entry of a cost list that is no goods but a form of the character itself.</summary>
    public const int SpecialFlag = -2;

    // The goods teams of the material packs.

    private const int ListLength = 100;

    private static readonly AppLocal<Signal<int>> levelOrStarChanged = new(() => new());

    /// <summary>A level check that did not pass, or a level rise. Listeners still see the old record: see <see cref="Adopt"/>.</summary>
    public Signal<NetReply<ResCharactorData>> LevelAnswered { get; } = new();

    /// <summary>A star check that did not pass.</summary>
    public Signal<NetReply<ResCharactorData>> StarAnswered { get; } = new();

    /// <summary>A star rise. Listeners still see the old record: see <see cref="Adopt"/>.</summary>
    public Signal<NetReply<ResCharactorData>> SubStarAnswered { get; } = new();

    /// <summary>The answer to <see cref="RequestCharacter"/>; the record is already updated.</summary>
    public Signal<NetReply<ResCharactorData>> CharacterAnswered { get; } = new();
    public Signal<NetReply<ResBaseCharactorGetListData>> CharactersAnswered { get; } = new();

    /// <summary>The player's upgrade materials changed.</summary>
    public Signal LevelItemsBought { get; } = new();

    private bool isSuccessLoad;
    private ResCharactorData? adopted;

    public static Signal<int> LevelOrStarChanged => levelOrStarChanged.Value;

    internal static SendOptions UsualOptions => new() { AlertWithoutNetwork = true };

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private static NetWorkManager Net => NetWorkManager.Instance;

    /// <summary>Whether the list, and with it the cost tables, has arrived.</summary>
    public bool IsCharacterDataLoaded() => isSuccessLoad;

    public void RequestCharacters(SendOptions? options = null)
    {
        var request = new ReqBaseCharactorGetList { cnt = ListLength, upId = DailyGachaManager.Instance.Banner.CurUpId };
        Net.Send<ResBaseCharactorGetListData>(NetMessageId.CHARACTOR_GET_BASE_INFOLIST, request, reply =>
        {
            if (reply.IsOk) AdoptList(reply.Data);
            CharactersAnswered.Raise(reply);
        }, options ?? UsualOptions);
    }

    public void UpdateCharacterBaseData(BaseCharInfo info) => Characters.GetCharacterDataById(info.id)?.UpdateCharacterBaseInfo(info);

    /// <param name="errorHandle">Receives a request that got no answer, in place of the event.</param>
    public void RequestCharacter(int characterId, SendOptions? options = null, Action<NetReply>? errorHandle = null) => Send(
        NetMessageId.CHARACTOR_GETINFO_BY_ID, new ReqCharactorById { charId = characterId },
        (options ?? UsualOptions) with { AlertOnFailure = false }, reply =>
        {
            if (reply.IsOk) UpdateRecord(reply.Data);
            if (reply.IsOk || reply.IsRefused) CharacterAnswered.Raise(reply);
            else errorHandle?.Invoke(reply);
        });

    public void RequestLevelCheck(int characterId, SendOptions? options = null) => Send(
        NetMessageId.ISCHARACTOR_UPDATE_LEVEL, new ReqCharactorById { charId = characterId }, options,
        reply => FinishCheck(reply, CharacterUpType.Level, LevelAnswered.Raise));

    public void RequestStarCheck(int characterId, SendOptions? options = null) => Send(
        NetMessageId.IS_CHARACTOR_STAR, new ReqCharactorUpdateLevels { charId = characterId }, options,
        reply => FinishCheck(reply, CharacterUpType.Star, StarAnswered.Raise));

    public void UpdateCharacterLevel(int levels, int characterId, SendOptions? options = null) =>
        Rise(NetMessageId.CHARACTOR_LEVELUP_LIST, levels, characterId, options, reply =>
        {
            AdvanceTasks(reply, SevenSignTaskType.UpLevelCharactor, FestivalCollectTaskType.RoleUpLevel);
            Finish(reply, LevelAnswered.Raise);
        });

    /// <param name="levels">Sub-star steps, six to a star.</param>
    public void UpdateCharacterStar(int levels, int characterId, SendOptions? options = null) =>
        Rise(NetMessageId.CHARACTOR_STARUP_LIST, levels, characterId, options, reply =>
        {
            AdvanceTasks(reply, SevenSignTaskType.UpStarCharactor, FestivalCollectTaskType.RoleUpStar);
            Finish(reply, SubStarAnswered.Raise);
        });

    public void UpdateCharacterSubStar(int characterId, SendOptions? options = null) => Send(
        NetMessageId.CHARACTOR_UPDATE_SUBSTAR, new ReqCharactorById { charId = characterId }, options,
        reply => Finish(reply, SubStarAnswered.Raise));

    /// <summary>
    /// Takes over the record, goods and coins of an upgrade reply, once. A listener calls it when it has read the old values;
    /// otherwise it happens right after the event.
    /// </summary>
    public void Adopt(ResCharactorData? outcome, ThinkingCoinsConsumeScene coinScene = 0)
    {
        if (outcome is null || outcome == adopted) return;

        adopted = outcome;
        UpdateRecord(outcome);
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, (int)outcome.coin, (int)coinScene);
    }

    internal static void Send(int messageId, object request, SendOptions? options, Action<NetReply<ResCharactorData>> onReply) =>
        Net.Send(messageId, request, onReply, options ?? UsualOptions);

    internal void Finish(NetReply<ResCharactorData> reply, Action<NetReply<ResCharactorData>>? listeners)
    {
        listeners.Raise(reply);
        Adopt(reply.Data);
    }

    private static void Rise(int messageId, int levels, int id, SendOptions? options, Action<NetReply<ResCharactorData>> onReply) => Send(
        messageId, new ReqCharactorUpdateLevels { charId = id, levels = levels },
            (options ?? UsualOptions) with { OfferRetry = true }, onReply);

    private static void UpdateRecord(ResCharactorData outcome)
    {
        if (outcome.charactor is { } info) Characters.GetCharacterDataById(info.id)?.UpdateInfo(info);
    }

    private static void AdvanceTasks(NetReply<ResCharactorData> reply, SevenSignTaskType signTask, FestivalCollectTaskType festivalTask)
    {
        if (!reply.IsOk || reply.Data.charactor is not { } info) return;

        SevenSignManager.Instance.TryChangeTaskStatus(signTask, info);
        FestivalManager.Instance.TryChangeTaskStatus(festivalTask, info);
    }

    private void FinishCheck(NetReply<ResCharactorData> reply, CharacterUpType type, Action<NetReply<ResCharactorData>>? listeners)
    {
        if (!reply.IsOk || reply.Data.charactor is not { } info)
        {
            Finish(reply, listeners);
            return;
        }

        var limits = new ResCharacterPanelData((CharacterEnum)info.id, type, info.canLevelMax, info.canStarLevelMax,
            info.canSubStarLevelMax);
        UIManager.Instance.ShowUIWithInputData(GameState.CharactorLevelUpPanel, UIGroup.SECOND, limits);
    }

    private void AdoptList(ResBaseCharactorGetListData list)
    {
        isSuccessLoad = true;
        list.charList.ForEach(UpdateCharacterBaseData);
        Characters.UpdateCharacterShowStatusFromServer(list.closeCharList);
        Characters.UpdateCostsFromServer(list.levelStarList);
    }
}
