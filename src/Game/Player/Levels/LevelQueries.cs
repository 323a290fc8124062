using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Player;

/// <summary>What the table knows of a level. A level that it lacks answers 0, none or an empty text.</summary>
public static class LevelQueries
{
    extension(PlayerDataManager player)
    {
        public LevelData? GetLevelDataById(PuzzleName level) => player.LevelDataDic.TryGetValue(level, out var data) ? data : null;

        public LevelData? GetLevelDataById(int level) => player.GetLevelDataById((PuzzleName)level);

        /// <summary>A <see cref="LevelType"/>.</summary>
        public int GetLevelType(PuzzleName level) => player.GetLevelDataById(level)?.Type ?? 0;

        /// <summary>The number of the level's name; -1 for an unknown level.</summary>
        public int GetPuzzleNameId(PuzzleName level) => player.GetLevelDataById(level)?.NameID ?? -1;

        public string GetPackageInfo(PuzzleName level) => player.GetLevelDataById(level)?.PackageInfo ?? "";

        public int GetDescribeId(PuzzleName level) => player.GetLevelDataById(level)?.DescribeId ?? 0;

        /// <summary>The price in the currency of the level's own play mode, whatever mode is named.</summary>
        public int GetPayNum(PuzzleName level, PlayMode payMode = PlayMode.None) => player.GetLevelDataById(level)?.PayNum ?? 0;

        public int GetTextureNumById(PuzzleName level) => player.GetLevelDataById(level)?.TextureNum ?? 0;

        public City GetPuzzleCity(PuzzleName level) => player.GetLevelDataById(level)?.CityIndex ?? City.None;

        public Kit GetKitByPuzzleName(PuzzleName level) => player.GetLevelDataById(level)?.KitIndex ?? Kit.None;

        public LevelKitData? GetKitDataByPuzzleName(PuzzleName level) => player.GetKitDataById(player.GetKitByPuzzleName(level));

        /// <summary>Whether this is the big level of a kit.</summary>
        public bool GetKitPuzzleStatus(PuzzleName level) => player.GetLevelType(level) == (int)LevelType.BigKit;

        /// <summary>The first city of the level's world that lists it.</summary>
        public City GetPuzzleCityByLevelName(PuzzleName level)
        {
            var cities = SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level) ? player.SecondCityDataDic : player.CityDataDic;
            return cities.Values.FirstOrDefault(city => city.LevelIdList.Contains((int)level)).CityIndex;
        }

        public void SetLevelOnEnterNotCompleteValue(PuzzleName level, bool value) => player.OnEnterNotComplete[(int)level] = value;

        public bool GetLevelOnEnterNotCompleteValue(PuzzleName level, bool defaultValue = false) =>
            player.OnEnterNotComplete.GetValueOrDefault((int)level, defaultValue);
    }
}
