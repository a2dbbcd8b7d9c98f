namespace Brinecast.Client;

/// <summary>
/// The scene that asks players in Europe whether the game may keep data about them. The options open it again for players who want to take that
/// back.
/// </summary>
public sealed class GDPRManager : SceneController
{
    public const string PanelsName = "Gdpr_Ui";
    const string AgreedKey = "privacypolicy";

    enum EUCountry { GR, NL, DK, DE, LV, RO, LU, LT, MT, BE, BG, SE, ES, SK, SI, IE, EE, GB, AT, IT, CZ, HR, CY, PT, PL, FR, FI, HU, IS, NO, LI }

    public static bool IsAgreed
    {
        get => CV_PlayerPrefs.GetBool(AgreedKey);
        set => CV_PlayerPrefs.SetBool(AgreedKey, value);
    }

    public static bool LocalCheckEU(string country) => Enum.IsDefined(typeof(EUCountry), country.ToUpperInvariant());
    public static bool HasToAsk(string country) => !IsAgreed && LocalCheckEU(country);

    protected override void OnCreate() => HarbourScene.Build();

    /// <summary>The parameter "from_option" is true when the player comes from the options of the game, and goes back there.</summary>
    public override void Initialize(Parameters parameters)
    {
        base.Initialize(parameters);
        CV_UiManager.Instance.topInfo.SetActive(false);
        FlowNavigationHelper.Push(PanelsName, FlowNavigation.UiLayer.Page, new()
        {
            ["from_option"] = parameters.GetValueOrDefault("from_option", false)
        });
    }
}
