using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tells the engine where the game's views, pictures and texts come from.</summary>
public static class Interface
{
    public static void Load()
    {
        new Templates(ContentFolder.Views, typeof(Interface).Assembly);
        Blueprints.RegisterFolder("Prefabs/0_Pool/UI", static name => World.Current.Find<Templates>() is { } templates && templates.Has(name)
            ? new Blueprint(name, parent => templates.Open(name, parent).Object)
            : null);
        PictureBook.Drawn = static (name, size) => XUpdate.GetLoadTexture(name)?.Fit(size);
        Prefetch(nameof(ePageUi.Shop_Ui), static () => GameIoc.ShopViewModel.RequestShopInfo());
        Prefetch(nameof(ePopupUi.Popup_Shop_Daily), static () => GameIoc.ShopViewModel.RequestShopInfo());
        Prefetch(nameof(ePopupUi.Popup_GradeShop), static () => GameIoc.GradeShopViewModel.RequestList());
        Prefetch(nameof(ePopupUi.Popup_PartnerFishing), static () => GameIoc.PartnerFishingViewModel.RequestFishing());
        ShowLanguage();
    }

    static void Prefetch(string view, Func<WaitForResponse> request) =>
        FlowNavigationHelper.RegisterPrefetch(view, ready => request().OnSuccessContinueWith(ready));

    /// <summary>
    /// Shows all texts in the current language. It also chooses the shapes of the Chinese characters, as the same one is written differently in each
    /// of these languages.
    /// </summary>
    public static void ShowLanguage() => Texts.Current.Use(FindText, CV_Localization.GetCurrentLanguage() switch
    {
        "Japanese" => "JP",
        "Chinese (Traditional)" => "TC",
        "Chinese (Simplified)" => "SC",
        _ => "KR"
    });

    static string? FindText(string key) => CV_Localization.GetText(key, eTextCategory.Null) is var text && text != key ? text : null;
}
