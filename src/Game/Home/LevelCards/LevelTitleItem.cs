using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The card of one level, in the city list and on the kit screens. Its template is the part "LevelCard".</summary>
public sealed class LevelTitleItem : Component
{
    /// <summary>Seconds by which each card of a list appears after the one before it.</summary>
    public float initInverTimeAni = 0.1f;

    private Action<PuzzleName, City>? OnClickToEnterLevel;

    public PuzzleName levelID { get; private set; }

    /// <summary>The city whose row holds the card; none on the kit screens.</summary>
    public City currentReallyCity { get; private set; }

    /// <summary>Binds the card to a level; a list may do that again and again.</summary>
    /// <param name="onClickToEnterLevel">Receives a tap that has passed the city and kit locks.</param>
    /// <param name="index">The card's place in the entry animation; negative for none.</param>
    public void initData(PuzzleName puzzlename, Action<PuzzleName, City>? onClickToEnterLevel = null, int index = 0, City city = City.None)
    {
        (levelID, OnClickToEnterLevel, currentReallyCity) = (puzzlename, onClickToEnterLevel, city);
        Name = puzzlename.ToString();
        refresh();
        CancelCalls(ShowAni);
        foreach (var tween in Owner.GetAll<Tween>()) tween.Stop();
        (Get<PanelGroup>()!.Alpha, Owner.LocalScale) = (index < 0 ? 1 : 0, Vector3.One);
        if (index >= 0) CallLater(ShowAni, initInverTimeAni * index);
    }

    public void refresh()
    {
        if (!IsDestroyed && PlayerDataManager.Instance.getLevelDataByID(levelID) is { } data)
            Get<LevelCardView>()!.Show(levelID, data, isInCityList: currentReallyCity != City.None);
    }

    public void OnClickStartBtnCallBack()
    {
        if (PlayerDataManager.Instance.getLevelDataByID(levelID) is not { } data) return;
        if (data.Type == (int)LevelType.SmallKit
            && CharacterSublimationManager.Instance.StopOpenLevelOne(levelID, OnClickStartBtnCallBack, data.kitIndex)) return;

        var entry = new LevelEntry(levelID, data, this);
        if (!LevelEntry.IsPossible || KitUnlockGuard.TakesOver(entry) || CityUnlockGuard.TakesOver(entry)) return;
        OnClickToEnterLevel?.Invoke(levelID, currentReallyCity);
        entry.Enter();
        refresh();
    }

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.refreshLanguage, refresh);
        this.Listen(PlayerDataManager.Instance.OnPlayerDataLoadFinish, refresh);
        this.Listen(PlayerDataManager.Instance.RefreshLevelLockState, refresh);
        this.Listen(AssetProvider.RefreshInitAB, refresh);
        this.Listen(CharactorDataManager.Instance.CharacterUnlockStateChange, _ => refresh());
        this.Listen(VipDataManager.Instance.StateChanged, refresh);
        this.Listen(SubscriptionDataManager.Instance.StateChanged, _ => refresh());
        this.Listen(PayMgr.Instance.AdsRemoved, _ => refresh());
    }

    private void ShowAni()
    {
        foreach (var tween in Owner.GetAll<Tween>()) tween.Restart();
    }
}
