/*
 * Handles the replies to level, star, sub-star, knowledge and star road upgrades. Each handler
 * asks RiseOfShown for the new record: if there is one, it adopts the reply, plays the result and
 * reports it; if not, Explain adopts what came and tells the reason. The popups for level and star
 * compare the old record with the new, so they must be filled before Adopt overwrites the old one.
 * What is lacking goes to MissingMaterial, which waits for the dialogs to close.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Answers the server's replies to upgrades on the detail screen: pop-ups, animations, reports and tips.</summary>
public sealed class CharacterUpgradeResults : Component
{
    public UpgradePopup LevelUpObj = null!;
    public UpgradePopup StarUpObj = null!;

    private MissingMaterial missing = null!;

    private static CharacterStarLevelManager Upgrades => CharacterStarLevelManager.Instance;

    private CharacterDetailsPanel Screen => Get<CharacterDetailsPanel>()!;

    private CharacterData Shown => Screen.CurrentData;

    protected override void OnCreated()
    {
        // Must come before the listeners, two of which are bound to this object's method.
        missing = new MissingMaterial(Screen);
        this.Listen(Upgrades.LevelAnswered, OnLevel);
        this.Listen(Upgrades.StarAnswered, OnStar);
        this.Listen(Upgrades.SubStarAnswered, OnStar);
        this.Listen(CharacterKnowledgeManager.Instance.KnowledgeAnswered, OnKnowledge);
        this.Listen(CharacterStarRoadManager.Instance.StarRoadAnswered, OnStarRoad);
        this.Listen(CharacterDataManager.Instance.TipClosed, missing.OnDialogClosed);
        this.Listen(CharacterDataManager.Instance.LevelUpClosed, missing.OnDialogClosed);
    }

    /// <summary>The new record of a success, unless the player has slid to another character meanwhile.</summary>
    private CharactorInfo? RiseOfShown(NetReply<ResCharactorData> reply) =>
        reply.IsOk && reply.Data.charactor is { } info && info.id == Shown.Id ? info : null;

    /// <summary>
    /// Copes with a reply without data; the change event is raised only if the reply carries a
    /// character.
    /// </summary>
    private void Adopt(NetReply<ResCharactorData> reply, ThinkingCoinsConsumeScene scene)
    {
        Upgrades.Adopt(reply.Data, scene);
        if (reply.Data?.charactor is { } info) CharacterStarLevelManager.LevelOrStarChanged.Raise(info.id);
    }

    private void OnLevel(NetReply<ResCharactorData> reply)
    {
        // Closed on any success, even if another character is on show by now.
        if (reply.IsOk) HomeUi.Close(GameState.CharactorLevelUpPanel);
        // A success for a character no longer shown also lands here, so that its record is adopted
        // without a popup or animation on the wrong character.
        if (RiseOfShown(reply) is not { } info)
        {
            Explain(reply, CharacterTipFromScene.UpLevel, ThinkingCoinsConsumeScene.Coins_CharactorUpLevel);
            return;
        }

        // Read before Adopt, since the list may describe the next level afterwards; 0 if the list
        // has no such item.
        var material = Shown.LevelUpItemList.Find(item => item.itemId == (int)GoodsType.Charactor_UpLevel)?.itemNum ?? 0;
        LevelUpObj.ShowLevel(Shown, info);
        Adopt(reply, ThinkingCoinsConsumeScene.Coins_CharactorUpLevel);
        Screen.Tab<CharacterDetailItemLevelUp>().RefreshCharacterProgressInfo();
        Screen.Header.PlayStarAndLevelAnimation("UpLevel_ani");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.role_level, type: info.id, state: info.level, number: material);
    }

    private void OnStar(NetReply<ResCharactorData> reply)
    {
        if (reply.IsOk) HomeUi.Close(GameState.CharactorLevelUpPanel);
        if (RiseOfShown(reply) is not { } info)
        {
            Explain(reply, CharacterTipFromScene.UpStar, ThinkingCoinsConsumeScene.Coins_CharactorUpStar);
            return;
        }

        var tab = Screen.Tab<CharacterDetailItemStarLevelUp>();
        StarUpObj.ShowStar(Shown, info);
        Adopt(reply, ThinkingCoinsConsumeScene.Coins_CharactorUpSubStar);
        tab.RefreshCharacterProgressInfo();
        Screen.Header.FlyStars(tab);
        Screen.Header.PlayStarAndLevelAnimation("StarLevel_ani");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.role_rank, type: info.id, state: info.starLevel, number: info.starSubLevel);
    }

    private void OnKnowledge(NetReply<ResCharactorData> reply)
    {
        if (RiseOfShown(reply) is not { } info)
        {
            // No animation will follow, so the flag must not stay set.
            CharacterKnowledgeManager.IsCanViewAnimatorPlay = false;
            Explain(reply, CharacterTipFromScene.UpdateKnowledge, ThinkingCoinsConsumeScene.Coins_CharactorUpSubStar);
            // Paints the map again from the record as it stands after the failed step.
            if (Screen.KnowledgeObj.Owner.IsActive) Screen.KnowledgeObj.InitViewMapInfo(Shown);
            return;
        }

        Adopt(reply, ThinkingCoinsConsumeScene.Coins_CharactorUpSubStar);
        // Runs after Adopt, because the map takes the dark continents and the way walked from the
        // updated record.
        Screen.KnowledgeObj.LightUp(Screen.Tab<CharacterDetailItemKnowledge>());
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.role_view_up, info.id, info.curView);
    }

    private void OnStarRoad(NetReply<ResCharactorData> reply)
    {
        // Told of every reply, before success or failure is known, so the tab is not left waiting
        // after a refusal.
        Screen.Tab<CharacterDetailItemStarRoad>().OnAnswered();
        if (RiseOfShown(reply) is not { } info)
        {
            Explain(reply, CharacterTipFromScene.UpdateStarRoad, 0);
            if (Screen.StarRoadObj.Owner.IsActive) Screen.StarRoadObj.SetStarRoadData(Shown);
            return;
        }

        Adopt(reply, 0);
        Screen.StarRoadObj.PlayUpStarRoadAnimation();
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.role_astrology_up, info.id, info.curAstrology);
    }

    /// <summary>Takes over what a refusal carries and tells its reason.</summary>
    private void Explain(NetReply<ResCharactorData> reply, CharacterTipFromScene upgrade, ThinkingCoinsConsumeScene scene)
    {
        // Comes before the tips, so that names and later checks work on the newest record.
        Adopt(reply, scene);
        // Tested apart from the refusals below, so this tip does not depend on IsRefused or on the
        // reply having data.
        if (reply.Code == CharactorCode.StarRequestFailed) CharacterUi.ShowTip(Texts.Get(TextId.RequestFailed));
        if (!reply.IsRefused || reply.Data is not { } outcome) return;

        // The name is that of the character in the reply; the shown one stands in when no record
        // is found.
        var name = (CharacterUi.RecordOf(outcome.charactor?.id) ?? Shown).GetName();
        var tip = reply.Code switch
        {
            CharactorCode.Locked or CharactorCode.KnowledgeLocked => Texts.Get(TextId.CharacterUnlockFirst, name),
            CharactorCode.LevelTooLow => Texts.Get(TextId.ReachLevelFirst, outcome.limitLevel),
            CharactorCode.KnowledgeTooLow => Texts.Get(TextId.CharacterNeedsKnowledge, outcome.limitViewLevel),
            _ => null,
        };
        // A reason found in the code wins; the lacking item is looked at only when the switch gave
        // no text.
        if (tip is not null) CharacterUi.ShowTip(tip);
        else if (outcome.lackItem is { } lack) missing.ShowLackItemInfo((GoodsType)lack.itemId, upgrade);
    }
}
