/*
 * Collects the packages that the project files under src reference and reports those whose names
 * are missing from the notices.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Brinecast.Tests;

public partial class LicenceTests
{
    [Fact]
    public void Each_library_is_passed_on_with_its_notice()
    {
        string source = SourceFolder(), notices = File.ReadAllText(Path.Combine(source, "Desktop/licences.txt"));
        var libraries = Directory.EnumerateFiles(source, "*.csproj", SearchOption.AllDirectories)
            .SelectMany(project => Library().Matches(File.ReadAllText(project)))
            .Select(match => match.Groups[1].Value);
        Faults.None(libraries.Where(library => !notices.Contains(library)).Select(library => $"src/Desktop/licences.txt doesn't name {library}"));
    }

    /// <summary>
    /// CallerFilePath puts in the path that this source had when it was built, so the source tree
    /// must still be there when the test runs.
    /// </summary>
    static string SourceFolder([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src");

    // What only the build needs has more attributes, and isn't passed on.
    [GeneratedRegex("""<PackageReference Include="([^"]+)" Version="[^"]+" />""")]
    private static partial Regex Library();
}
