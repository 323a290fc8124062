using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Shows a <see cref="GuideStep"/>.</summary>
public static class GuideDisplay
{
    extension(GuideMgr guides)
    {
        /// <summary>Opens the usual guide panel, also for a step that is done, and gives its object.</summary>
        public SceneObject? Show(UIGroup group, GuideStep step) =>
            guides.Show(GameState.GuideForcePanel, group, step, isForceAllStep: true);

        /// <summary>Opens one of the guide states; none for a step that is done, unless <paramref name="isForceAllStep"/> is set.</summary>
        public SceneObject? Show(GameState ui, UIGroup group, GuideStep step, bool isForceAllStep = false)
        {
            if (!isForceAllStep && guides.IsModuleFinishStep(step.Module, step.Number)) return null;

            var panel = UIManager.Instance.ShowUI(ui, group);
            panel?.Get<GuideForcePanel>()?.Init(ui, step.IsUnforced ? step.AsHint() : step);
            return panel;
        }
    }
}
