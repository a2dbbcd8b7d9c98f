using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// A number that rises beside the fish: hit points that it wins back, or loses by running away or by an effect of the partner's skills.
/// </summary>
public sealed class LW_InGame_EffectRise : View
{
    readonly Label normal;

    public float Rise { get; set; } = 20;                // by how many units the number rises

    public static void ShowEventDamage(LW_InGame_Ui page, int damage) =>
        Show("Effect_EventDamage", page.fishInfo.fishRecoveryParent, $"-{damage}");

    public static void ShowRecovery(LW_InGame_Ui page, int recovery) =>
        Show("Effect_Recovery", page.fishInfo.fishRecoveryParent, $"+{recovery}");

    public static void ShowStatusDamage(LW_InGame_Ui page, int damage) =>
        Show("Effect_StatusDamage", page.fishInfo.fishStatusDamageParent, $"{damage}");

    static void Show(string effect, SceneObject parent, string text)
    {
        var thing = CV_PoolManager.Instance.Spawn(CV_PoolManager.ePoolMgrCategory.Effect, effect).SetParentLocalReset(parent);
        var number = thing.GetComponent<LW_InGame_EffectRise>()!;
        number.normal.Text = text;
        Tween.LocalY(thing, number.Rise, 0.5f, Ease.OutBack)
            .OnDone(() => CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Effect, thing));
    }
}
