using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>The first pet of the island greets its new owner, at the start of the island's guide.</summary>
public sealed class PetGetGuidePanel : Component
{
    public SceneObject ReceiveBtn = null!;

    protected override void OnStart() => CallLater(PointAtButton, 0.1f);

    private void PointAtButton()
    {
        GuideMgr.Instance.Show(UIGroup.SECOND, new(GuideIdType.PetHome, 1, OnClickFreeReceiveBtnCallback)
        {
            Target = ReceiveBtn,
            HeadSprite = PetDataManager.Instance.GetGuidePetSprite(),
            HidesShade = true,
        });
    }

    private void OnClickFreeReceiveBtnCallback()
    {
        UIManager.Instance.HideUI(GameState.PetGetGuidePanel);
        PetHomeManager.Instance.PetGuideClosed.Raise();
    }
}
