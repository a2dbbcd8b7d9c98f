using Brinecast.Engine;

namespace Brinecast.Client;

public sealed class PromotionInfo
{
    public string id = "";                               // the name by which the store knows the game
    public string url = "";                              // the address of its picture, without ".png"
}

public sealed class PromotionList
{
    public int notilistcnt;
    public PromotionInfo[]? notilist;
}

/// <summary>
/// One other game that the makers of this one recommend. It comes from a list on the net; the player is always shown the same one, as long as it is
/// on the list.
/// </summary>
public sealed class CV_CrossPromotion : CV_Singleton<CV_CrossPromotion>
{
    Pixels? _textureData;
    string _selectId = "";

    static string ChosenFile => CV_Util.GetPathForPersistent("CrossPromotion.json");

    public Pixels? GetTexture() => _textureData;

    public async Task Init()
    {
        var build = CV_App.Instance.Build;
        if (build.PromotionUrl == "") return;
        string address = $"{build.PromotionUrl}?os=aos&id={Uri.EscapeDataString(build.PackageId)}"
            + $"&country={Uri.EscapeDataString(CV_DeviceLocale.GetCountry())}&screen=col";
        if (await WebList.Read<PromotionList>(address) is not { notilistcnt: > 0, notilist: [{ } first, ..] listed }) return;

        var chosen = CV_Save.LoadBinaryLocalData<List<PromotionInfo>>(ChosenFile) ?? [];
        var known = chosen.Find(earlier => listed.Any(one => one?.url == earlier.url));
        var choice = known ?? first;
        if (await WebTextureCacheInDisk.GetTexture(choice.url + ".png") is not { } picture) return;
        _textureData = picture;
        _selectId = choice.id;
        if (known == null) CV_Save.SaveBinaryLocalData(ChosenFile, chosen.Append(choice));
    }

    public void FreeDownLoad() => Web.OpenUrl(CV_App.Instance.Build.StoreUrl + Uri.EscapeDataString(_selectId));
}
