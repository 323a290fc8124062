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
    public float EntryInterval = 0.1f;

    private Action<PuzzleName, City>? OnClickToEnterLevel;

    public PuzzleName LevelID { get; private set; }

    /// <summary>The city whose row holds the card; none on the kit screens.</summary>
    public City CurrentRealCity { get; private set; }

    /// <summary>Binds the card to a level; a list may do that again and again.</summary>
    /// <param name="onClickToEnterLevel">Receives a tap that has passed the city and kit locks.</param>
    /// <param name="index">The card's place in the entry animation; negative for none.</param>
    public void InitData(PuzzleName puzzlename, Action<PuzzleName, City>? onClickToEnterLevel = null, int index = 0, City city = City.None)
    {
        (LevelID, OnClickToEnterLevel, CurrentRealCity) = (puzzlename, onClickToEnterLevel, city);
        Name = puzzlename.ToString();
        Refresh();
        CancelCalls(ShowAni);
        foreach (var tween in Owner.GetAll<Tween>()) tween.Stop();
        (Get<PanelGroup>()!.Alpha, Owner.LocalScale) = (index < 0 ? 1 : 0, Vector3.One);
        if (index >= 0) CallLater(ShowAni, EntryInterval * index);
    }

    public void Refresh()
    {
        if (!IsDestroyed && PlayerDataManager.Instance.GetLevelDataById(LevelID) is { } data)
            Get<LevelCardView>()!.Show(LevelID, data, isInCityList: CurrentRealCity != City.None);
    }

    public void OnClickStartBtnCallBack()
    {
        if (PlayerDataManager.Instance.GetLevelDataById(LevelID) is not { } data) return;
        if (data.Type == (int)LevelType.SmallKit
            && CharacterSublimationManager.Instance.StopOpenLevelOne(LevelID, OnClickStartBtnCallBack, data.KitIndex)) return;

        var entry = new LevelEntry(LevelID, data, this);
        if (!LevelEntry.IsPossible || KitUnlockGuard.TakesOver(entry) || CityUnlockGuard.TakesOver(entry)) return;
        OnClickToEnterLevel?.Invoke(LevelID, CurrentRealCity);
        entry.Enter();
        Refresh();
    }

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        this.Listen(PlayerDataManager.Instance.DataLoaded, Refresh);
        this.Listen(PlayerDataManager.Instance.LevelLocksChanged, Refresh);
        this.Listen(AssetProvider.Initialised, Refresh);
        this.Listen(CharacterDataManager.Instance.UnlockChanged, _ => Refresh());
        this.Listen(VipDataManager.Instance.StateChanged, Refresh);
        this.Listen(PayMgr.Instance.AdsRemoved, _ => Refresh());
    }

    private void ShowAni()
    {
        foreach (var tween in Owner.GetAll<Tween>()) tween.Restart();
    }
}
