using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Gives the current world the game's views and texts.
public static class Interface
{
    public static void Load()
    {
        new Templates(ContentFolder.Views, typeof(Interface).Assembly);
        Blueprints.RegisterFolder("Prefabs/0_Pool/UI", static name =>
            World.Current.Find<Templates>() is { } templates && templates.Has(name) ? new Blueprint(name, parent => templates.Open(name, parent).Object) : null);
        FlowNavigationHelper.RegisterPrefetch(nameof(ePageUi.Shop_Ui), static ready => GameIoc.ShopViewModel.RequestShopInfo().OnSuccessContinueWith(ready));
        ShowLanguage();
    }

    // The same Chinese character is written differently in each of these languages.
    public static void ShowLanguage() => Texts.Current.Use(FindText, CV_Localization.GetCurrentLanguage() switch
    {
        "Japanese" => "JP",
        "Chinese (Traditional)" => "TC",
        "Chinese (Simplified)" => "SC",
        _ => "KR"
    });

    static string? FindText(string key) => CV_Localization.GetText(key, eTextCategory.Null) is var text && text != key ? text : null;
}
