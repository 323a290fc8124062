/*
 * Shows a tower as a card and opens it on demand. Both public Show overloads first run the private
 * one, which stores the tower and fills the common parts, and then set note, marks and closed look
 * by their own rules. The closed look is also state: IsOpen and OnOpen read it back from Moon.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>One tower in the choice of towers.</summary>
public sealed class TowerCard : Component
{
    private TowerAttributeValue tower;

    public Text TowerName = null!;
    public Image TowerPicture = null!;
    public Text FloorsText = null!;
    public Text Note = null!;
    public SceneObject Moon = null!;
    public Color ClosedTint;
    public SceneObject Lock = null!;
    public SceneObject RedDot = null!;
    public SceneObject NewMark = null!;
    public PlayerAvatar Leader = null!;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private bool IsSky => tower == TowerAttributeValue.Activity;

    /// <summary>It can be entered now.</summary>
    internal bool IsOpen => IsUnlocked && !Moon.ActiveSelf;

    private bool IsUnlocked => IsSky ? Towers.IsActTowerFunctionUnlock() : Towers.IsAttributeTowerUnlock(tower);

    public void Show(WanTowerData data)
    {
        // Has to come first: it sets the tower that IsSky and IsUnlocked go by in the lines below.
        Show(TowerAttributeValue.Activity, data.lastChallLevel, data.towerMaxLevel, (data.firstUserId, data.avatar, data.avatarFrame));
        Note.Text = !IsUnlocked ? ""
            : Towers.IsActivated() ? Towers.GetPosterTime()
            : Texts.Get(Towers.IsEnd() ? TextId.ActivityEnded : TextId.ComingSoon);
        NewMark.SetActive(IsUnlocked && Towers.IsShowNewIcon());
        // Reads the mark set just above, so a card with the new mark shows no red dot beside it.
        RedDot.SetActive(data.redPoint > 0 && !NewMark.ActiveSelf);
        // An ended round does not close the card; only a lock or a round still to come does.
        ShowClosed(!IsUnlocked || !(Towers.IsActivated() || Towers.IsEnd()));
    }

    public void Show(AttribTowerData data)
    {
        Show(data.towerTypeId, data.lastChallLevel, data.towerMaxLevel, (data.firstUserId, data.avatar, data.avatarFrame));
        // The remainder turns day 7 into 0 and leaves 1 to 6 as they are.
        Note.Text = IsUnlocked ? Texts.List(data.weekOpenList.Select(day => Texts.ShortDayName(day % 7))) : "";
        NewMark.SetActive(false);
        RedDot.SetActive(data.redPoint > 0 && IsUnlocked);
        ShowClosed(!IsUnlocked || data.openState == 0);
    }

    private void Show(TowerAttributeValue shown, int floor, int floors, (string UserId, string Head, string Frame) leader)
    {
        tower = shown;
        (TowerName.Text, TowerPicture.Sprite) = (TowerLook.NameOf(tower), Resources.Load<Sprite>(TowerLook.Of(tower).Picture));
        FloorsText.Text = $"{floor}/{floors}";
        Lock.SetActive(!IsUnlocked);
        // An empty head means there is no leader to show.
        Leader.Owner.SetActive(IsUnlocked && leader.Head != "");
        if (leader.UserId == UserDataManager.Instance.GetUserId()) Leader.ShowOwn();
        else Leader.Show(leader.Head, leader.Frame);
    }

    private void ShowClosed(bool isClosed)
    {
        Moon.SetActive(isClosed);
        TowerPicture.Color = isClosed ? ClosedTint : Color.White;
    }

    /// <summary>
    /// The lock is checked first, so its condition is told before any opening time. The Sky Tower's
    /// round is asked for anew here, while an attribute tower goes by the Moon of the last Show.
    /// </summary>
    internal void OnOpen()
    {
        if (!IsUnlocked) HomeUi.Tell(Towers.ConditionOf(tower));
        else if (IsSky && !(Towers.IsActivated() || Towers.IsEnd())) HomeUi.Tell(Texts.Get(TextId.TowerNotOpen));
        else if (!IsSky && Moon.ActiveSelf) HomeUi.Tell(Texts.Get(TextId.TowerClosedToday));
        else UIManager.Instance.ShowUIWithInputData(GameState.TowerMainPanel, UIGroup.FIRST, tower);
    }
}
