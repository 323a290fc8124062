using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>The main tab: the choice between the first and the second world.</summary>
public sealed class WorldChoicePanel : Component
{
    public PlaceButton firstWorldBtn = null!;
    public PlaceButton secondWorldBtn = null!;

    /// <summary>The guide that the opener hands over, set before the screen starts.</summary>
    public GuideIdType _fromGuideType;

    private static UIManager Ui => UIManager.Instance;

    private static SecondWorldManager SecondWorld => SecondWorldManager.Instance;

    public void SetFromGuideIdType(GuideIdType type) => _fromGuideType = type;

    public void OnFirstWorldBtnCallBack()
    {
        GuideHelper.Instance.MarkKnown(GuideIdType.PageBack1);
        Ui.HideUI(GameState.WorldChoicePanel);
        Ui.ShowUI(GameState.MainUI);
    }

    public void OnSecondWorldBtnCallBack()
    {
        if (!SecondWorld.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        Ui.HideUI(GameState.WorldChoicePanel);
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel);
    }

    public void OnClickSearchBtHandler() => Ui.ShowUI(GameState.SearchLevelPanel, UIGroup.SECOND);

    protected override void OnStart()
    {
        if (GameManager.Instance is var game && game != null) this.Listen(game.UpdateMainRedDot, RefreshRedDotVisible);
        this.Listen(LanguageManager.refreshLanguage, ShowWorlds);
        ShowWorlds();
        RefreshRedDotVisible();
        ShowGuide();
    }

    private void ShowWorlds()
    {
        var cities = PlayerDataManager.Instance.cityLockState_map;
        firstWorldBtn.Show(isLocked: false, Texts.Get(TextId.CitiesVisited, cities.Count(city => city.Value), cities.Count));
        ShowSecondWorld();
    }

    /// <summary>It counts as new until the player has won a star there.</summary>
    private void ShowSecondWorld()
    {
        var player = PlayerDataManager.Instance;
        if (!SecondWorld.GetSecondWorldIsUnlock())
        {
            var needed = GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.SecondWorld);
            secondWorldBtn.Show(isLocked: true, Texts.Labelled(TextId.KitModels, $"{player.GetFirstWorldLevelFinishCount()}/{needed}"));
            return;
        }

        var stars = player.secondCityDataDic.Keys.Sum(city => SecondWorld.GetCityGetStarNum((int)city));
        secondWorldBtn.Show(isLocked: false, Texts.Get(TextId.SecondWorldStars, stars));
        secondWorldBtn.New.SetActive(stars == 0);
    }

    private void RefreshRedDotVisible() => secondWorldBtn.RedDot.Owner.SetActive(SecondWorld.IsHaveGiftReward(-1));

    private void ShowGuide()
    {
        switch (_fromGuideType)
        {
            case GuideIdType.PageBack1:
                HomeGuide.Point(_fromGuideType, 1, firstWorldBtn.Owner, OnFirstWorldBtnCallBack);
                break;
            case GuideIdType.PageBack2:
                HomeGuide.Point(_fromGuideType, 1, secondWorldBtn.Owner, OnSecondWorldBtnCallBack);
                break;
            case GuideIdType.KitBackPath:
                HomeGuide.Point(_fromGuideType, 2, firstWorldBtn.Owner, OnFirstWorldBtnCallBack, message: Texts.Get(TextId.GuideGoBack));
                break;
            case GuideIdType.None
                when GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.WorldChoiceUI) == GuideIdType.SecondWorldOpen:
                var target = secondWorldBtn.Owner;
                SecondWorld.ShowSecondWorldGuideDialog(2, HomeGuide.HandAt(target), false, target, OnSecondWorldBtnCallBack);
                break;
        }
    }
}
