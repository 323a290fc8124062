namespace Brenvale.Game.Characters;

/// <summary>The characters in the order of the gallery, and of the choice for a secret mission.</summary>
public static class CharacterLists
{
    extension(CharacterDataManager manager)
    {
        /// <summary>Those that can be unlocked now come first, then the owned ones.</summary>
        /// <param name="tag">A main property, or 0 for all. Only that list holds the table's last row while it is closed.</param>
        public List<CharacterData> GetCharactorDatasByTag(int tag)
        {
            var all = manager.AllCharacterDatas;
            var listed = tag == 0
                ? all.Where(data => data.IsOpen() || data == all[^1])
                : all.Where(data => data.IsOpen() && data.SpecialId == tag);
            return
            [
                .. listed.Where(data => !data.IsAwaitingSeason())
                    .OrderByDescending(data => !data.IsUnlocked() && data.IsCanUnlock())
                    .ThenByDescending(data => data.IsUnlocked())
                    .ThenByDescending(data => data.Rarity)
                    .ThenBy(data => data.SpecialId)
                    .ThenByDescending(data => data.MainPropertyScore)
                    .ThenByDescending(data => data.Id),
            ];
        }

        public int GetCharacterDatasIndexByTag(int id, int tag) =>
            Math.Max(0, manager.GetCharactorDatasByTag(tag).FindIndex(data => data.Id == id));

        /// <summary>The owned characters, those who can go on the mission first.</summary>
        public List<CharacterData> GetCharactorDatasForMysteryAfterFilterAndSort(int secretId, int level, int star, int subLevel)
        {
            foreach (var data in manager.Owned) data.Dispatch.UpdateRequirements(data, level, star, subLevel);
            return
            [
                .. manager.Owned.OrderBy(data => data.Dispatch.IsHasDispatched(secretId))
                    .ThenByDescending(data => data.Dispatch.IsRoleLevelCanDispatch)
                    .ThenByDescending(data => data.Dispatch.IsRoleStarCanDispatch)
                    .ThenByDescending(data => data.Dispatch.IsRoleStarSubLevelCanDispatch)
                    .ThenByDescending(data => data.CurrentLevel)
                    .ThenByDescending(data => data.StarLevel)
                    .ThenBy(data => data.Id),
            ];
        }

        public void UpdateDispatchStatus(int secretId, List<int>? foughtCharList)
        {
            if (foughtCharList is null) return;

            foreach (var data in manager.AllCharacterDatas)
                data.Dispatch.UpdateCharacterDispatchInfo(secretId, foughtCharList.Contains(data.Id));
        }
    }
}
