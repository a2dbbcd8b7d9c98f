using Brinecast.Engine;

namespace Brinecast.Client;

partial class CV_App
{
    // Puts a picture of the screen among the player's own and tells where.
    public void ActiveShare(int biPosType) => Screen.Current.TakePicture(static picture =>
    {
        var pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
        var folder = pictures == "" ? Profile.Current.Folder : Path.Combine(pictures, "Brinecast");
        var file = Path.Combine(folder, $"{CV_Time.GetNowDateTime():yyyy-MM-dd HH.mm.ss}.png");
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(file, picture.Encode());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} can't be written: {e.Message}");
            return;
        }
        CV_UiManager.Instance.notifyMessage.Open(CV_Localization.Format("Common_PictureSaved", eTextCategory.Common, file));
    });
}
