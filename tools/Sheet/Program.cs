/*
 * Plays a single tour when ContactSheet has started this process with --inside, and otherwise
 * makes the whole sheet. It exits with 2 for an unknown tour, 1 for faults and 0 for none.
 */
using Tovel.Sheet;

if (args is ["--inside", var order]) return Visit.Serve(Json.Read<Order>(order)!);
if (args.Except(ContactSheet.TourNames).Any())
{
    Console.Error.WriteLine($"Sheet [TOUR]...    plays all tours, or only these: {string.Join(", ", ContactSheet.TourNames)}");
    return 2;
}

// Make deletes this folder with all its contents before the tours begin.
string folder = Path.GetFullPath(Path.Combine(Assets.MadeFolder, "../sheet"));
var sheet = ContactSheet.Make(folder, args.Length > 0 ? args : null);
foreach (string fault in sheet.Faults) Console.WriteLine(fault);
Console.WriteLine($"{sheet.Pictures} pictures of {sheet.Windows.Count} windows in {folder}; {sheet.Faults.Count} faults.");
return sheet.Faults.Count == 0 ? 0 : 1;
