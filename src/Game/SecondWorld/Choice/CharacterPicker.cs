using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>
/// Lets the player choose characters for a scored level: a tab for each main property, cards with the best first, and up to three places.
/// Every screen that starts scored levels uses it with its own terms.
/// </summary>
public sealed class CharacterPicker : Component, IListRows
{
    public SceneObject Tabs = null!;
    public RecyclingList Cards = null!;
    public List<SelectedItem> Places = [];

    /// <summary>Shown when nobody of the chosen property can come.</summary>
    public SceneObject Nobody = null!;

    /// <summary>Shown when the player has nobody who can come at all.</summary>
    public SceneObject NoCharacters = null!;

    /// <summary>Fills the wall below a few characters.</summary>
    public SceneObject Shelf = null!;

    private readonly SceneObject rowTemplate = Resources.Load<SceneObject>("prefab/UI/SecondWorld/Character/CharacterRow")!;
    private readonly SceneObject wideRowTemplate = Resources.Load<SceneObject>("prefab/UI/SecondWorld/Character/CharacterWideRow")!;

    // A character keeps its place when another one leaves.
    private readonly int[] places = new int[3];
    private readonly List<int> chosen = [];
    private List<CharacterData> listed = [];
    private CharacterTerms? terms;
    private int openPlaces;
    private int property;

    /// <summary>The choice, or what characters are worth, has changed.</summary>
    public Signal Changed { get; } = new();

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<int> Chosen => chosen;

    /// <summary>The characters of the open tab, best first.</summary>
    public IReadOnlyList<CharacterData> Listed => listed;

    private SceneObject Row => Cards.FittingRow(rowTemplate, wideRowTemplate);

    private int Columns => Row.Children.Count;

    int IListRows.Count => (listed.Count + Columns - 1) / Columns;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <param name="count">How many characters may come.</param>
    public void Init(CharacterTerms terms, int count)
    {
        (this.terms, openPlaces) = (terms, Math.Min(count, places.Length));
        chosen.Clear();
        Array.Clear(places);
        Tabs.Children[0].Get<Toggle>()!.IsOn = true;
        Refresh();
    }

    /// <summary>After the characters have become stronger.</summary>
    public void ChangeTerms(CharacterTerms newTerms)
    {
        terms = newTerms;
        Refresh();
    }

    /// <summary>Chooses a character, or sends it back.</summary>
    public void Toggle(int character)
    {
        var place = Array.IndexOf(places, character);
        if (place >= 0)
        {
            places[place] = 0;
            chosen.Remove(character);
        }
        else if (Array.IndexOf(places, 0, 0, openPlaces) is >= 0 and var free)
        {
            places[free] = character;
            chosen.Add(character);
            HomeUi.PlaySound("pick");
        }
        else
        {
            HomeUi.Toast(TextId.CharacterPlacesTaken);
            return;
        }

        Refresh();
    }

    /// <summary>The card of a listed character, if it is in sight.</summary>
    public SceneObject? CardOf(int character)
    {
        foreach (var card in Cards.Owner.GetAllBelow<CharacterItem>())
        {
            if (card.CurrentData?.Id == character) return card.Owner;
        }

        return null;
    }

    SceneObject IListRows.TemplateOf(int index) => Row;

    void IListRows.Bind(SceneObject row, int index)
    {
        foreach (var (column, card) in row.Children.Index())
        {
            var position = index * row.Children.Count + column;
            card.SetActive(position < listed.Count);
            if (position < listed.Count) card.Get<CharacterItem>()!.Show(listed[position], StateOf(position), Toggle);
        }
    }

    protected override void OnCreated()
    {
        this.Listen(CharacterDataManager.Instance.UnlockChanged, (int _) => Refresh());
        this.Listen(CharacterStarLevelManager.LevelOrStarChanged, (int _) => Refresh());
    }

    private void OnTab(int tab)
    {
        if (tab == property || !Tabs.Children[tab].Get<Toggle>()!.IsOn) return;
        property = tab;
        Refresh();
        Cards.Offset = 0;
    }

    private CharacterCardState StateOf(int position) =>
        (chosen.Contains(listed[position].Id) ? CharacterCardState.Chosen : 0)
        | (position < openPlaces ? CharacterCardState.Recommended : 0);

    private void Refresh()
    {
        if (terms is null) return;
        listed = World.GetCharacterList(terms, property);
        Nobody.SetActive(listed.Count == 0 && property > 0);
        NoCharacters.SetActive(listed.Count == 0 && property == 0);
        Shelf.SetActive(listed.Count > 0 && listed.Count <= Columns);
        Cards.Show(this);
        for (var i = 0; i < Places.Count; i++)
            Places[i].Show(CharacterDataManager.Instance.GetCharacterDataById(places[i]), i < openPlaces, Toggle);
        Changed.Raise();
    }
}
