using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>Sparks over the stage, out of which a pet appears. It closes by itself.</summary>
public sealed class PetGetAnimationPanel : DataPanelBase
{
    private PetEnum pet;

    public override void Init(object? data) => pet = data is PetEnum given ? given : PetEnum.None;

    public override void Reset()
    {
    }

    /// <summary>Called by the clip.</summary>
    private void PlaySound(string name) => HomeUi.PlaySound(name);

    /// <summary>Called by the clip at its end.</summary>
    private void OnAnimationEnd()
    {
        if (pet != PetEnum.None) PetDataManager.Instance.AnimationEnded.Raise(pet);
        UIManager.Instance.HideUI(GameState.PetGetAnimationPanel);
    }
}
