using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

sealed class StartPage : ViewController
{
    void OnNextLanguage()
    {
        int now = Array.IndexOf(CV_Define.aLanguage, CV_Localization.GetCurrentLanguage());
        CV_Localization.SetCurrentLanguage(CV_Define.aLanguage[(now + 1) % CV_Define.aLanguage.Length]);
    }

    public override void OnBackKey() => World.Current.Quit();
}
