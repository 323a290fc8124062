using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>
/// Fills one card of each kind that nobody sees, one in a frame: their code takes longest when it runs for the first time, which would
/// otherwise be while a list opens.
/// </summary>
internal static class CardWarmUp
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>A routine.</summary>
    public static IEnumerator Fill()
    {
        if (!App.Current.Get<AssetStore>().IsShown) yield break;

        var stage = new SceneObject(nameof(CardWarmUp));
        stage.SetActive(false);
        var (city, data) = Player.CityDataDic.First();
        CopyOf<CityItem>("prefab/UI/MainPanel/cityItem").InitData(city, _ => { }, 1, isExpanded: false);
        yield return null;
        CopyOf<LevelCardRow>("prefab/UI/Common/puzzleShowItem").Show([(PuzzleName)data.LevelIdList[0]], null, -1, city);
        foreach (var isActivity in new[] { true, false })
        {
            yield return null;
            KitItem.TemplateOf(isActivity).Copy(stage).Get<KitItem>()!.SetKitName(Player.KitDataDic.Keys.First());
        }

        stage.Destroy();

        T CopyOf<T>(string template) where T : Component => Resources.Load<SceneObject>(template)!.Copy(stage).Get<T>()!;
    }
}
