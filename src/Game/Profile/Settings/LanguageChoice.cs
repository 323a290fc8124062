/*
 * Shows one language by name, marks it if it is the current one, and passes it to LanguageManager
 * when clicked.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>One of the languages in the settings.</summary>
public sealed class LanguageChoice : Component
{
    private LanguageType language;

    public Text Label = null!;
    public SceneObject Chosen = null!;

    public void Show(LanguageType shown)
    {
        language = shown;
        Label.Text = SpokenLanguages.NameOf(shown);
        // Names are compared, not values, so a language type that shares its name with the current
        // one is marked too.
        Chosen.SetActive(Label.Text == SpokenLanguages.NameOf(LanguageManager.Instance.GetCurrentLanguage()));
    }

    private void OnClick() => LanguageManager.Instance.ChooseLanguage(language);
}
