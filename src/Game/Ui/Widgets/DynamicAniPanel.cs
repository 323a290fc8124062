using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shows an animated notice for a while and closes itself.</summary>
public sealed class DynamicAniPanel : Component
{
    private DynamicAnimationData m_data = new();
    private DynamicAniItemController? currentAnimation;

    public SceneObject container = null!;

    public void Init(DynamicAnimationData data)
    {
        m_data = data;
        After(data.startDelayTime, InitAnimationItem);
    }

    private void InitAnimationItem()
    {
        currentAnimation = Resources.Load<SceneObject>(m_data.animationPrefabPath)?.Copy(container).Get<DynamicAniItemController>();
        if (currentAnimation == null)
        {
            Log.Warning($"There is no notice {m_data.animationPrefabPath}.");
            StopAnimation();
            return;
        }

        currentAnimation.Owner.LocalScale = Vector3.One;
        currentAnimation.Owner.LocalPosition = m_data.startrPosition;
        currentAnimation.Init(m_data);
        m_data.startAcition.Raise();
        After(m_data.durationTime, StopAnimation);
    }

    private void StopAnimation()
    {
        currentAnimation.OrNone()?.Stop();
        m_data.endAcition.Raise();
        After(m_data.closeDelayTime, Close);
    }

    private void Close() => UIManager.Instance.HideOwn(GameState.DynamicAniPanel, this);

    // Goes on while the panel is put aside.
    private void After(float seconds, Action step)
    {
        if (seconds > 0) Animate.Call(seconds, step, this, isScaled: true);
        else step();
    }
}
