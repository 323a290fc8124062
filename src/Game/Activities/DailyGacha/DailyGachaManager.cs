using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily gacha.</summary>
public sealed class DailyGachaManager : PendingKitActivity<DailyGachaManager>
{
    [Pending("daily gacha")]
    public bool IsRedPoint() => false;

    [Pending("daily gacha")]
    public bool IsHaveTimeUpKitOpen() => false;

    [Pending("daily gacha")]
    public void EnterRecordFromUI(ShowGachaFromUIType from)
    {
    }

    [Pending("daily gacha")]
    public void SetFromKitAndUI(Kit kit, GameState screen)
    {
    }

    [Pending("daily gacha")]
    public void Init()
    {
    }

    [Pending("daily gacha")]
    public List<int> KitIds { get; } = [];

    [Pending("daily gacha")]
    public List<int> KitIdsAll { get; } = [];

    [Pending("daily gacha")]
    public List<int> orderKitIds { get; } = [];

    [Pending("daily gacha")]
    public int upKitId => 0;

    [Pending("daily gacha")]
    public int PrioritizedKit => 0;

    [Pending("daily gacha")]
    public int TimeUpCurKit => 0;

    [Pending("daily gacha")]
    public DateTime UpStartDate => default;

    [Pending("daily gacha")]
    public DateTime TimeStartDate => default;

    [Pending("daily gacha")]
    public bool IsKitBelongUpKits(Kit kit) => false;

    [Pending("daily gacha")]
    public bool IsUpActived(Kit kit = Kit.None) => false;

    [Pending("daily gacha")]
    public bool IsUpEnd(Kit kit) => false;

    [Pending("daily gacha")]
    public bool IsTimeUpActived(Kit kit = Kit.None) => false;

    [Pending("daily gacha")]
    public bool IsTimeUpEnd(Kit kit) => false;

    [Pending("daily gacha")]
    public int curUpId => 0;

    [Pending("daily gacha")]
    public bool IsOpenFromDailyGacha;

    [Pending("daily gacha")]
    public bool IsOpenFromTimeGacha;

    [Pending("daily gacha")]
    public long UpLastTimeAtAnniversary;

    [Pending("daily gacha")]
    public bool GetIsContainKit(Kit kit) => false;

    [Pending("daily gacha")]
    public bool IsUpFinished(Kit kit) => false;

    [Pending("daily gacha")]
    public bool IsTimeUpFinished(Kit kit) => false;

    [Pending("daily gacha")]
    public long GetUpLeftTime() => 0;

    [Pending("daily gacha")]
    public long GetTimeUpLeftTime() => 0;

    [Pending("daily gacha")]
    public bool HasSpecialPackageFlag() => false;

    [Pending("daily gacha")]
    public List<int> Chars { get; } = [];

    [Pending("daily gacha")]
    public List<int> CharsAll { get; } = [];

    [Pending("daily gacha")]
    public List<int> TimeUpKitIds { get; } = [];

    [Pending("daily gacha")]
    public List<int> TimeUpCharIds { get; } = [];

    [Pending("daily gacha")]
    public bool isCharactorActived(int charId) => false;

    [Pending("daily gacha")]
    public bool IsCurrentKitCanOpenInTimeUp(Kit kit) => false;

    [Pending("daily gacha")]
    public bool IsCurrentCharactorCanOpenInTimeUp(int charId) => false;

    [Pending("daily gacha")]
    public GameState GetWillShowTimeUiWithCharId(int charId) => GameState.DailyGachaPanel;

    [Pending("daily gacha")]
    public void GotoDailyGachaOrTimeUi(CharactorData data)
    {
    }
}
