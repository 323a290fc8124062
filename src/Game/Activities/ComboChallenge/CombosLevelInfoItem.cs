using Brenvale.Engine;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Some names in the list of models.</summary>
public sealed class CombosLevelInfoItem : Component
{
    private Text[] names = [];

    /// <param name="levelData">The texts of the names; what lies beyond them is hidden.</param>
    public void Init(IReadOnlyList<int> levelData)
    {
        for (var i = 0; i < names.Length; i++)
        {
            names[i].Owner.SetActive(i < levelData.Count);
            if (i < levelData.Count) names[i].Text = LanguageManager.Instance.GetInfoByLevelNameID(levelData[i]);
        }
    }

    protected override void OnCreated() => names = [.. Owner.GetAllBelow<Text>(true)];
}
