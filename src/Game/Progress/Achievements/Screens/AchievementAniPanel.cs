/*
 * Shows the achievement that the pop-up queue offers when the panel starts, and takes it off the
 * queue when the player leaves. OnStart picks the entry once, and both buttons work on that one.
 * Closing only hides the panel, while the other button opens the achievement's card first; both
 * raise AnimationClosed last.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Progress;

/// <summary>Celebrates an achievement that was just reached, and leads to its card.</summary>
public sealed class AchievementAniPanel : Component
{
    public AchievementEmblem Emblem = null!;
    public Text AchieveTitle = null!;

    /// <summary>
    /// Null when the queue had nothing to offer; the card button then opens the Sys page with id 0.
    /// </summary>
    private AchievementRewardData? entry;

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void OnCloseBtnCallBack()
    {
        // Hiding lets the next pop-up in, so the entry has to leave the queue first.
        RemoveEntry();
        UIManager.Instance.HideUI(GameState.AchievementAniPanel);
        Manager.AnimationClosed.Raise();
    }

    public void OnGetBtnCallBack()
    {
        RemoveEntry();
        var type = entry?.City is null ? AchievementEnterType.Sys : AchievementEnterType.City;
        UIManager.Instance.ShowAchievementByEnterType(0, type, entry?.AchieveId ?? 0);
        HomeUi.Close(GameState.AchievementAniPanel, GameState.SecondWorldPanel);
        Manager.AnimationClosed.Raise();
    }

    protected override void OnStart()
    {
        entry = Manager.PopUps.Offered;
        if (entry is null) return;

        if (entry.City is { } city) Emblem.Show(city);
        else Emblem.Show(entry.System!, entry.AchievementLevel);
        AchieveTitle.Text = Texts.Get(entry.City?.NameId ?? entry.System!.NameId);
        HomeUi.PlaySound("cheer");
    }

    /// <summary>
    /// Leaves the field set, because OnGetBtnCallBack still reads the entry afterwards.
    /// </summary>
    private void RemoveEntry()
    {
        if (entry is not null) Manager.PopUps.Remove(entry.AchieveId, entry.AchievementLevel);
    }
}
