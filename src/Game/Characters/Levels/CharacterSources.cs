using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Characters;

/// <summary>Whether the activity that gives a character is running or over.</summary>
public static class CharacterSources
{
    public static (bool IsRunning, bool IsEnded) StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source == ActivityTypeCharacterEnum.Direct_Purchase
            ? (true, false)
            : ActivityManagers.All<ICharacterGiver>().Select(giver => giver.StateOf(source, character, kit))
                .FirstOrDefault(state => state is not null) ?? default;
}
