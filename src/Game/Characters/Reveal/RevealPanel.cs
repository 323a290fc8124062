/*
 * Takes the overlay of a reveal through its three stages. A derived panel calls PlayAnimation when
 * its picture is ready, which plays the opening and then the waiting loop. The manager's Loaded
 * signal starts the closing stage, and the end of that stage tells the manager to let the model
 * appear.
 */
using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The overlay of a reveal: an opening, a loop that waits for the model, and a closing stage.</summary>
public abstract class RevealPanel : DataPanelBase
{
    private const string Opening = "UI_ani01";
    private const string Waiting = "UI_ani02";
    private const string Closing = "UI_ani03";

    /// <summary>A stage's last pose is held for a moment.</summary>
    private const float PlaysPerStage = 1.3f;

    public Image RoleImage = null!;
    public SceneObject BlueBg = null!;
    public SceneObject BlueBgMask = null!;
    public SceneObject PurpleBg = null!;
    public SceneObject PurpleBgMask = null!;

    protected abstract IRevealManager Manager { get; }

    private Animator Stages => Owner.Get<Animator>()!;

    /// <summary>
    /// Also used by the scene when the model has no template; the given action runs when the player
    /// confirms.
    /// </summary>
    internal static void ShowLoadError(Action leave) => UIManager.Instance.ShowDialog(new(Texts.Get(TextId.CharacterLoadFailed))
    {
        OnYes = leave,
    });

    protected override void OnCreated() =>
        this.Listen(Manager.Loaded, OnModelLoaded);

    /// <summary>
    /// Sets all four objects, so one pair is on and the other off whatever was active before.
    /// </summary>
    protected void ChangeBgByRarityLevel(bool isSsr)
    {
        PurpleBg.SetActive(isSsr);
        PurpleBgMask.SetActive(isSsr);
        BlueBg.SetActive(!isSsr);
        BlueBgMask.SetActive(!isSsr);
    }

    protected void PlayAnimation() => StartRoutine(PlayStage(Opening, () => Stages.Play(Waiting)));

    private void OnModelLoaded(bool isLoaded)
    {
        if (isLoaded) StartRoutine(PlayStage(Closing, Manager.OnAnimationEnded));
    }

    private IEnumerator PlayStage(string stage, Action then)
    {
        var animator = Stages;
        animator.Play(stage);
        // The next step waits until Time is above 1.3; reaching 1.0 is not enough.
        yield return Wait.Until(() => animator.Current.Time > PlaysPerStage);
        then();
    }

    /// <summary>Called by the clips.</summary>
    protected void PlaySound(string name) => GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySound(name);
}
