/*
 * One directory of a terminal's tree, with its subdirectories and files.
 */
namespace Drossen;

public sealed class ConsoleDirectoryData
{
    public string date = "", name = "";
    public List<ConsoleDirectoryData> directories = [];
    public List<ConsoleFileData> files = [];
}
