using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The won floors whose rewards wait: plain ones, and as much again for a video.</summary>
public sealed class TowerLostRewardListPanel : Component, IListRows
{
    private const int PageSize = 10;

    private readonly List<LostTowerLevel> floors = [];
    private bool hasMore = true;

    /// <summary>The floors that the server still lists; without videos, not all of them are shown.</summary>
    private int listed;

    public RecyclingList List = null!;
    public SceneObject Row = null!;
    public SceneObject GetAllBtnObj = null!;
    public SceneObject Note = null!;

    int IListRows.Count => floors.Count;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    SceneObject IListRows.TemplateOf(int index) => Row;

    void IListRows.Bind(SceneObject row, int index)
    {
        row.Get<TowerLostRewardItem>()!.Show(floors[index], payment => Take(floors[index], payment));
        if (index == floors.Count - 1 && hasMore) LoadPage();
    }

    protected override void OnStart()
    {
        LoadPage();
        NewDayReload.Add(this, Reload);
    }

    private static bool CanTake(LostTowerLevel floor) =>
        floor.status == LostTowerLevel.Plain || (floor.status == LostTowerLevel.Video && TowerDataManager.HasVideos);

    /// <summary>
    /// The end of a round or month pays what waits, and takes back the videos. The server ends a month when it is
    /// asked for the tower.
    /// </summary>
    private void Reload() => Towers.LoadTower(Towers.Current, () =>
    {
        if (IsDestroyed) return;

        floors.Clear();
        listed = 0;
        LoadPage();
    });

    private void LoadPage()
    {
        hasMore = false;
        Towers.LoadWaiting(listed, PageSize, page =>
        {
            if (IsDestroyed) return;

            hasMore = page.Count == PageSize;
            listed += page.Count;
            floors.AddRange(page.Where(CanTake).ExceptBy(floors.Select(floor => floor.towerId), floor => floor.towerId));
            RefreshOrLoad();
        }, OnCloseBtnCallBack);
    }

    /// <summary>The next page may have rows when this one has none, or no more.</summary>
    private void RefreshOrLoad()
    {
        if (floors.Count == 0 && hasMore) LoadPage();
        else Refresh();
    }

    private void Refresh()
    {
        Note.SetActive(floors.Count == 0);
        GetAllBtnObj.SetActive(floors.Exists(floor => floor.status == LostTowerLevel.Plain));
        List.Show(this);
    }

    private void Take(LostTowerLevel floor, VideoPayment payment) => Towers.TakeWaiting(floor.towerId, payment, OnTaken);

    private void OnGetAllRewardBtnCallBack() => Towers.TakeAllWaiting(OnTaken);

    /// <summary>A taken floor offers a video next, or leaves the list.</summary>
    private void OnTaken(TowerRewardPaid paid)
    {
        foreach (var change in paid.towerLevelList)
        {
            var index = floors.FindIndex(floor => floor.towerId == change.towerId);
            if (index < 0) continue;
            if (CanTake(change)) floors[index] = change;
            else floors.RemoveAt(index);
            if (change.status == 0) listed--;
        }

        RefreshOrLoad();
        UIManager.Instance.ShowCommonRewardPanel([paid.rewardItem], _ =>
        {
            if (floors.Count == 0 && !hasMore) OnCloseBtnCallBack();
        });
    }

    private void OnCloseBtnCallBack()
    {
        UIManager.Instance.HideUI(GameState.TowerLostRewardPanel);
        if (Towers.GetIsAttributeTower() && Towers.HasBankGrown) UIManager.Instance.ShowUI(GameState.TowerPiggyBankPanel, UIGroup.SECOND);
    }
}
