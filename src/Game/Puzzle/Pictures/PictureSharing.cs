/*
 * Runs two flows that end in platform callbacks, to which the constructor subscribes. Share writes
 * the picture to a file, remembers the screen and opens the share sheet; OnShareResult then
 * matches the outcome to that screen. SaveToAlbum keeps the PNG bytes while the permission is
 * checked, OnStoragePermission passes them on, and OnSaveResult tells the player and clears them.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>Hands pictures to the platform's share sheet and album, and tells the player how that went.</summary>
internal sealed class PictureSharing
{
    public Signal<bool, GameState> Shared { get; } = new();
    public Signal<bool, GameState> ShareConfirmed { get; } = new();
    public Signal<bool> Saved { get; } = new();

    /// <summary>The screen whose picture is being shared.</summary>
    private GameState? currentShareEnter;
    private byte[]? waitingForPermission;

    public PictureSharing()
    {
        SDKManager.Initialize();
        PellixShareUtils.Instance.onShareResultEvent.Add(OnShareResult);
        PellixPhotosAlbumUtils.Instance.OnSdksNativeSaveToPhtonResult.Add(OnSaveResult);
        SDKManager.OnAndroidExternalStoragePermissionCallBack.Add(OnStoragePermission);
    }

    public void Share(Texture? picture, GameState screen)
    {
        // Without a file, after a null picture or a failed write, no share starts and Shared is
        // not raised.
        if (!SaveTextureToLocal.SaveTextureToLocalFile(picture, out var file)) return;
        currentShareEnter = screen;
        PellixShareUtils.Instance.ShareToSystem(1, "", file);
    }

    /// <summary>Only one picture waits for the permission at a time.</summary>
    public void SaveToAlbum(Texture? picture)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_open_interface, 7, 1);
        if (picture == null) return;
        // The bytes stay until OnSaveResult, not just until the permission, so a picture passed in
        // meanwhile is dropped.
        waitingForPermission ??= picture.EncodePng();
        SDKManager.CheckExternalStoragePermissions();
    }

    private static void Tell(int text, Action? onClose = null)
    {
        var body = $"{Texts.Get(text)}\n{SavedPictureNote.Take()}".TrimEnd();
        UIManager.Instance.ShowDialog(new(body) { OnYes = onClose });
    }

    private void OnShareResult(bool isShared)
    {
        // Others share texts, such as invitations, and tell the outcome themselves.
        if (currentShareEnter is not { } screen) return;
        // Cleared before Shared is raised, so that a handler which starts another share keeps its
        // new screen.
        currentShareEnter = null;
        Tell(isShared ? TextId.ShareSucceeded : TextId.ShareFailed, () => ShareConfirmed.Raise(isShared, screen));
        Shared.Raise(isShared, screen);
    }

    private void OnStoragePermission(PermissionsState state)
    {
        // The first-time state leaves the picture waiting, so a later state can still save it or
        // report failure.
        if (state == PermissionsState.ForTheFirstTime || waitingForPermission is not { } png) return;
        if (state == PermissionsState.HasAllowed) PellixPhotosAlbumUtils.Instance.SaveToGallery(png);
        else OnSaveResult(false);
    }

    private void OnSaveResult(bool isSaved)
    {
        Tell(isSaved ? TextId.AlbumSaveSucceeded : TextId.AlbumSaveFailed);
        waitingForPermission = null;
        Saved.Raise(isSaved);
    }
}
