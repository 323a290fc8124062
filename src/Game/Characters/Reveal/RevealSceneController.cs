/*
 * Stages a reveal from loading to clean-up. OnStart registers with the manager, starts the load
 * and opens the overlay. Place puts a hidden copy of the template into the slot, which makes
 * IsLoaded true, and Reveal later swaps the overlay for the tips and shows the model. After Clear,
 * a load that still finishes only gives its bundle back.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>The stage of a reveal: loads the model behind the overlay, and shows it with sparks when the overlay is over.</summary>
public abstract class RevealSceneController : Component
{
    /// <summary>
    /// After this delay the loading panel is hidden even if the load is still running.
    /// </summary>
    private const float LongestLoading = 5;

    /// <summary>Holds the model.</summary>
    public SceneObject Slot = null!;

    /// <summary>Plays the sparks.</summary>
    public Animator Celebration = null!;

    private SceneObject? model;
    private bool hasFailed;
    private bool isCleared;

    public bool IsLoaded => model != null;

    protected abstract IRevealManager Manager { get; }

    protected abstract string BundleName { get; }

    protected abstract GameState Overlay { get; }

    protected virtual object? OverlayInput => null;

    protected virtual float ModelScale => 1;

    public void Reveal()
    {
        if (model == null) return;

        UIManager.Instance.HideUI(Overlay);
        Present(model);
        Celebration.Play("huohua_ani");
        CharacterModel.ApplySoundSetting(model);
        model.SetActive(true);
    }

    public void Clear()
    {
        isCleared = true;
        CancelCalls(HideLoading);
        // With no model yet, the load's callback sees isCleared and unloads the bundle instead.
        if (model == null) return;

        model.Destroy();
        BrenAssetBundleManager.UnloadAssetBundle(BundleName, force: true);
    }

    /// <summary>Loads the model's template; null when there is none.</summary>
    protected abstract void Load(Action<SceneObject?> finish);

    /// <summary>Opens the tips screen and readies the model, which appears next.</summary>
    protected abstract void Present(SceneObject model);

    protected override void OnStart()
    {
        Manager.SetCharacterShowController(this);
        CallLater(HideLoading, LongestLoading);
        // Taken before the load, so that a callback after Clear can still name the bundle.
        var bundle = BundleName;
        Load(template =>
        {
            if (!isCleared) Place(template);
            else if (template != null) BrenAssetBundleManager.UnloadAssetBundle(bundle, force: true);
        });
        // Load may call back at once. A failure has then already shown its dialog, and the overlay
        // must not open after it.
        if (!hasFailed) UIManager.Instance.ShowUIWithInputData(Overlay, UIGroup.FIRST, OverlayInput);
    }

    private void HideLoading() => UIManager.Instance.HideUI(GameState.Loading);

    private void Place(SceneObject? template)
    {
        HideLoading();
        if (template == null)
        {
            hasFailed = true;
            // A load that fails later finds the overlay already open, waiting for a model that
            // will not come.
            UIManager.Instance.HideUI(Overlay);
            RevealPanel.ShowLoadError(Manager.ExitGetCharacterState);
            return;
        }

        model = CharacterModel.CopyHidden(template, Slot);
        model.LocalScale = new Vector3(ModelScale);
    }
}
