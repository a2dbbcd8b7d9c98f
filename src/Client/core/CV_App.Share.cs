using Brinecast.Engine;

namespace Brinecast.Client;

partial class CV_App
{
    /// <summary>
    /// Saves a picture of the screen in the player's folder of pictures, and tells where it is. The game's name stands on it on the right (0) or on
    /// the left (1).
    /// </summary>
    public void ActiveShare(int biPosType, Action? taken = null)
    {
        var ui = CV_UiManager.Instance;
        ui.shareBrand.Show(biPosType);
        Screen.Current.TakePicture(picture =>
        {
            ui.shareBrand.Active = false;
            taken?.Invoke();
            string pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
            string folder = pictures == "" ? Profile.Current.Folder : Path.Combine(pictures, "Brinecast");
            string file = Path.Combine(folder, $"{CV_Time.GetNowDateTime():yyyy-MM-dd HH.mm.ss}.png");
            bool isSaved = CV_Save.SaveLocalImg(file, picture);
            string notice = CV_Localization.Format(isSaved ? "Common_PictureSaved" : "Common_PictureNotSaved", eTextCategory.Common, file);
            CV_PopupManager.Open(ePopupType.ButtonType1, notice);
        });
    }
}
