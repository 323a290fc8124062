using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Arena;

/// <summary>The property of the week and the two other tags of a battle. Those that a model has are ticked.</summary>
public sealed class ArenaTagStrip : Component
{
    public List<TagController> Tags = [];
    public List<SceneObject> Ticks = [];

    public void Show(int mainProperty, int title1, int title2)
    {
        int[] shown = [mainProperty, title1, title2];
        for (var i = 0; i < shown.Length; i++)
        {
            if (shown[i] > 0) Tags[i].SetData(shown[i]);
            else Tags[i].Hide();
            Ticks.ElementAtOrDefault(i).OrNone()?.SetActive(false);
        }
    }

    public void Show(int mainProperty, int title1, int title2, PuzzleName model)
    {
        Show(mainProperty, title1, title2);
        int[] shown = [mainProperty, title1, title2];
        var own = LevelTagManager.Instance.GetLevelTagsByLevelId(model);
        for (var i = 0; i < Ticks.Count; i++) Ticks[i].SetActive(own.Contains(shown[i]));
    }
}
