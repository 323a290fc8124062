namespace Brenvale.Engine;

/// <summary>Where templates get the texts that they name by number. The game gives the source and says when the language changed.</summary>
public sealed class Translations : AppPart
{
    private ITextSource? source;

    /// <summary>Raised before all texts are written again.</summary>
    internal Signal Refreshed { get; } = new();

    public ITextSource? Source
    {
        get => source;
        set
        {
            source = value;
            Refresh();
        }
    }

    /// <summary>The text of that number; the number itself while there is no source, null when the source lacks it.</summary>
    public string? Find(int id) => source is null ? $"#{id}" : source.Find(id);

    /// <summary>Shows all such texts in the language that the source has now.</summary>
    public void Refresh()
    {
        Refreshed.Raise();
        var live = App.World.FindComponents<TranslatedText>(withInactive: true);
        var stored = App.Get<AssetStore>().Loaded<SceneObject>()
            .SelectMany(template => template.GetAllBelow<TranslatedText>(withInactive: true));
        foreach (var text in live.Concat(stored)) text.Refresh(Find(text.Number) ?? "");
    }
}
