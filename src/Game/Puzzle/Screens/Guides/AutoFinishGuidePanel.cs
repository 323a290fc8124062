/*
 * Shows the introduction until a stored flag says that it is done. Closing it either leads on to
 * the panel with the free props, which sets the flag after a successful grant, or sets the flag at
 * once.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Puzzle;

/// <summary>Introduces the auto-finish prop.</summary>
public sealed class AutoFinishGuidePanel : Component
{
    private const string DoneKey = "HadReceiveFreeAutoFinishPropsKey";

    public Text DescriptionTxt = null!;

    public static void ShowOnce()
    {
        // Showing the guide does not set the flag, so a player who leaves before closing it sees
        // it again.
        if (UserDataManager.Instance.GetBoolean(DoneKey)) return;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, (int)GuideIdType.CorePlayAutoPuzzle, 1);
        UIManager.Instance.ShowUI(GameState.AutoFinishGuidePanel, UIGroup.SECOND);
    }

    public static void SetDone() => UserDataManager.Instance.SetBoolean(DoneKey, true);

    /// <summary>
    /// The text holds a line break as a backslash and an n, two characters that have to become a
    /// real one.
    /// </summary>
    protected override void OnCreated() => DescriptionTxt.Text = Texts.Get(TextId.AutoFinishIntroduction).Replace("\\n", "\n");

    /// <summary>The tower's own introduction gives free props too, and nobody gets them twice.</summary>
    private void OnCloseAction()
    {
        UIManager.Instance.HideUI(GameState.AutoFinishGuidePanel);
        if (TowerDataManager.Instance.GetAutoFinishPropGuide())
            UIManager.Instance.ShowUI(GameState.AutoFinishFreeReceivePanel, UIGroup.SECOND);
        else SetDone();
    }
}
