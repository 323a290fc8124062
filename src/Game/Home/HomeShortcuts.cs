namespace Brenvale.Game.Home;

/// <summary>What <see cref="UIManager"/> offers for the home screens.</summary>
public static class HomeShortcuts
{
    extension(UIManager ui)
    {
        /// <summary>Offers the next city or, without <paramref name="unlock"/>, celebrates one that is open already.</summary>
        /// <param name="unlock">Runs when the server has unlocked it.</param>
        public void ShowCityUnlock(City city, Action? unlock = null, UIGroup group = UIGroup.FIRST) =>
            ui.Show<CityUnlockDialog>(GameState.CommonDialogUnlockLevel, group)?.Init(city, unlock);
    }
}
