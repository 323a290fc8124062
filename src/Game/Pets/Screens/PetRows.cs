using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>The rows of a list of pets. A pet keeps its row while it is listed.</summary>
internal sealed class PetRows<TRow>(string template, SceneObject content)
    where TRow : Component
{
    private readonly Dictionary<PetEnum, TRow> rows = [];

    /// <param name="fill">Called for every pet, in the order in which they stand in the list.</param>
    public void Show(List<PetData> pets, Action<TRow, PetData> fill)
    {
        foreach (var gone in rows.Keys.Except(pets.Select(pet => pet.m_PetId)).ToList())
        {
            rows.Remove(gone, out var row);
            row!.Owner.Destroy();
        }

        foreach (var pet in pets)
        {
            if (!rows.TryGetValue(pet.m_PetId, out var row)) rows[pet.m_PetId] = row = Make(pet.m_PetId);
            fill(row, pet);
            row.Owner.MoveToFront();
        }
    }

    public TRow? Find(PetEnum pet) => rows.GetValueOrDefault(pet);

    private TRow Make(PetEnum pet)
    {
        var row = Resources.Load<SceneObject>(template)!.Copy(content);
        row.Name = $"{pet}";
        return row.Get<TRow>()!;
    }
}
