/*
 * Init works out the tip once, and a tap hands it to the bubble shared by the whole world card;
 * before Init the tip is empty, so a tap just hides that bubble, and without a world card nothing
 * happens.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>One badge on the world card.</summary>
public sealed class AchieveImageItem : Component
{
    private string tip = "";

    public AchievementPicture Medal = null!;
    public Text NameText = null!;

    public void Init(SysAchievement achievement, int level, int wins)
    {
        tip = AchievementDataManager.Instance.GetUserAchievementDes(achievement.Id, level, wins);
        NameText.Text = Texts.Get(achievement.NameId);
        Medal.ShowMedal(achievement.GetArenaAchievementIconNameBySysAchievementLevel((SysAchievementLevel)level));
    }

    public void OnClick() => WorldCard.OrNone()?.Tip.Show(tip, Owner);
}
