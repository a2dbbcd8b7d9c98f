/*
 * Settings for pools of prefabs: how many to make ahead and how to limit them. PostProcess gives
 * PreloadAmount and 100 to CheckCount.
 */
namespace Brinecast.Contract;

public class tb_Pool : BaseTable<tb_Pool>
{
    public string Category, Path, PrefabName;
    public int PreloadAmount, LimitInstances, LimitAmount, LimitFIFO;
    public string ParentName;

    public override void PostProcess(string[] cells) => CheckCount(nameof(PreloadAmount), PreloadAmount, 100);
}
