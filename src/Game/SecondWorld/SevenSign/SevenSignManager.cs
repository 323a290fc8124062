using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The tasks of the first seven days.</summary>
public sealed class SevenSignManager : InnerSingleton<SevenSignManager>
{
    [Pending("seven-day tasks")]
    public int hasLoginDays;

    [Pending("seven-day tasks")]
    public void AddTaskFinishCount(SevenSignTaskType type, int count)
    {
    }

    [Pending("seven-day tasks")]
    public bool IsActived(Kit kit = Kit.None) => false;

    [Pending("seven-day tasks")]
    public bool IsRedPoint() => false;

    [Pending("seven-day tasks")]
    public string GetCharacterByUserLoginDay(int day) => "";

    [Pending("seven-day tasks")]
    public List<string> GetShowTipByUserLoginDay(int day) => ["", ""];

    [Pending("seven-day tasks")]
    public void Init()
    {
    }

    [Pending("seven-day tasks")]
    public void LoadDataFromServer()
    {
    }

    [Pending("seven-day tasks")]
    public void TryChangeTaskStatus(SevenSignTaskType type, CharactorInfo charactor)
    {
    }

    [Pending("seven-day tasks")]
    public bool IsFromSevenSign;
}
