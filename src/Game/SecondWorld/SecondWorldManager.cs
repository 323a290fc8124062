using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>The second world.</summary>
public sealed partial class SecondWorldManager : InnerSingleton<SecondWorldManager>
{
    [Pending("second world")]
    public bool IsHaveGiftReward(int cityId) => false;

    [Pending("second world")]
    public void ShowSecondWorldGuideDialog(int step, Vector3 handPos, bool isHideHand, SceneObject highLightObj, Action callBack)
    {
    }

    [Pending("second world")]
    public void ShowCharacterUpgradeGuideOnSecondWorld(
        int step, Vector3 handPos, bool isHideHand, SceneObject highLightObj, Action callBack)
    {
    }

    [Pending("second world")]
    public bool IsSecondWorldCity(int city) => false;

    /// <summary>Which city of the second world it is, from 1; 0 for others.</summary>
    [Pending("second world")]
    public int GetIdByCityId(int city) => 0;

    [Pending("second world")]
    public void RecordExceptionLevelData(bool isTurntable)
    {
    }

    [Pending("second world")]
    public void ClearExceptionLevelData(bool isTurntable, int levelId)
    {
    }

    [Pending("second world")]
    public Action? OnGoToWorldChoseGuide;

    [Pending("second world")]
    public Action? OnGoToWorldChoseGuideAtMainUI;

    [Pending("second world")]
    public void Init()
    {
    }

    [Pending("second world")]
    public bool GetIsLevelBelongSecondWorld(PuzzleName level) => false;

    [Pending("second world")]
    public int GetPuzzleLevelStarNum(PuzzleName level) => 0;

    [Pending("second world")]
    public bool GetSecondWorldIsUnlock() => false;

    [Pending("second world")]
    public bool isFinishGuideStepOfSecondWorld(int step) => false;

    [Pending("second world")]
    public bool isFinishAllGuideOfSecondWorld() => false;

    [Pending("second world")]
    public void SetGardenAddition(List<int> rates)
    {
    }

    [Pending("second world")]
    public void SetGardenLevel(List<int> levels)
    {
    }

    /// <summary>The second world plays a level by itself.</summary>
    [Pending("second world")]
    public bool isAutoOperate { get; set; }

    [Pending("second world")]
    public int lastLevelId => 0;

    [Pending("second world")]
    public bool GetIsActivityPuzzle() => RunningActivity != SecondWorldActivityType.Default;

    [Pending("second world")]
    public SecondWorldActivityType GetCurActivityType() => RunningActivity;

    [Pending("second world")]
    public bool GetFinishStatus(PuzzleName level) => false;

    [Pending("second world")]
    public int GetIdByPuzzleName(PuzzleName level) => 0;

    [Pending("second world")]
    public bool IsHaveAdExceptionData(PuzzleName level) => false;

    [Pending("second world")]
    public bool IsThreeStarReplay;

    [Pending("second world")]
    public void ResetData()
    {
    }

    [Pending("second world")]
    public int GetGardenLevel(int mainProperty) => 0;

    /// <summary>The activity that the running level belongs to.</summary>
    [Pending("second world")]
    public SecondWorldActivityType RunningActivity => PuzzleManager.Instance.Options.Score ?? SecondWorldActivityType.Default;

    [Pending("second world")]
    public event Action<RemoteCallBackState, object?>? OnGetCityListAction { add { } remove { } }

    [Pending("second world")]
    public bool IsFirstCityGiftReceivable() => false;

    [Pending("second world")]
    public bool HasReceivedCityGift() => false;

    [Pending("second world")]
    public int CountUsableCharacters(PuzzleName level) => 0;

    [Pending("second world")]
    public bool isCanShowCharacterUpgradeGuide() => false;

    [Pending("second world")]
    public bool IsFailedTipGuideCanShow() => true;

    [Pending("second world")]
    public List<int> GetCityList() => [];

    [Pending("second world")]
    public int GetCintIndexByCitysAndGiftId(List<int> cityIds, int giftId) => 0;
}
