using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>What is done to the model of any character. One with two forms has them as its children "First" and "Second".</summary>
internal static class CharacterModel
{
    private static readonly string[] Voices = ["CH", "EN", "JN"];

    public static bool IsSoundOn => new StoredInt("soundEffectIsOpen", KeyStore.Device, fallback: 1).IsSet;

    public static string BundleOf(CharacterEnum character) => BundleNames.Normalize(character.ToString());

    /// <summary>Shows one form, or none. A model with one form stays as it is.</summary>
    public static void ShowForm(SceneObject model, CharacterForm form)
    {
        if (model.FindChild("First") is not { } first || model.FindChild("Second") is not { } second) return;

        first.SetActive(form == CharacterForm.First);
        second.SetActive(form == CharacterForm.Second);
    }

    /// <summary>The form's child, or the model itself when it has one form.</summary>
    public static SceneObject FormOf(SceneObject model, CharacterForm form) => model.FindChild(form.ToString()) ?? model;

    public static void ApplySoundSetting(SceneObject model)
    {
        foreach (var source in model.GetAllBelow<AudioSource>(withInactive: true)) source.IsMuted = !IsSoundOn;
    }

    /// <summary>The children that hold a voice for one language each; a model may have none.</summary>
    public static IEnumerable<SceneObject> VoicesOf(SceneObject form) => Voices.Select(form.FindChild).OfType<SceneObject>();

    public static void SetVoicesActive(SceneObject form, bool isActive)
    {
        foreach (var voice in VoicesOf(form)) voice.SetActive(isActive);
        if (!isActive) form.Get<CharacterAudioController>()?.Stop();
    }

    public static void PutUnder(SceneObject model, SceneObject parent)
    {
        model.SetParent(parent);
        (model.LocalPosition, model.LocalRotation, model.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    /// <summary>A copy that is inactive, so that it does not greet before it is shown.</summary>
    public static SceneObject CopyHidden(SceneObject template, SceneObject? parent)
    {
        var holder = new SceneObject("Holder");
        holder.SetActive(false);
        var model = template.Copy(holder);
        model.SetActive(false);
        model.SetParent(parent);
        holder.DestroyNow();
        return model;
    }
}
