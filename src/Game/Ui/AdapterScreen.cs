namespace Brenvale.Game.Ui;

/// <summary>How a layer is scaled to the shape of the screen.</summary>
public enum AdapterScreen
{
    AdapteScreen_None = 0, // by the blend that the caller gives
    AdapteScreen_Width = 1,
    AdapteScreen_Height = 2,
    AdapteScreen_Automatic = 3, // the whole reference area stays visible
    AdapteScreen_AutomaticBy_Width = 4, // the wider the screen, the more by its height
    AdapteScreen_AutomaticBy_Hight = 5, // the wider the screen, the more by its width
}
