using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>One badge on the world card.</summary>
public sealed class AchieveImageItem : Component
{
    private BundlePicture? picture;
    private string tip = "";

    public void Init(SysAchievement achievement, int level, int wins)
    {
        tip = AchievementDataManager.Instance.GetUserAchievementDes(achievement.Id, level, wins);
        picture ??= new(Get<Image>()!);
        picture.Show(achievement.GetArenaAchievementIconNameBySysAchievementLevel((SysAchievementLevel)level));
    }

    public void OnClick() => WorldCard.OrNone()?.Tip.Show(tip, Owner);

    protected override void OnDestroyed() => picture?.Release();
}
